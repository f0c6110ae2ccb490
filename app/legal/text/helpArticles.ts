// The three short documents: how the sign-in works, help with it, and who runs the app.
import type { ArticleBlock } from '@/app/design/article/articleBlock';
import type { Theme } from '@/app/design/theme/theme';
import { urls } from '@/app/legal/links';
import { address, line, link, p, section, subtitle } from '@/app/legal/wording/blocks';
import { toArticle, underTitle } from './toArticle';

export const mobileInfoArticle: ArticleBlock[] = [
  { type: 'title', text: 'How does mobile sign in work?' },
  {
    type: 'paragraph',
    text: 'You enter your mobile number, and a six-digit security code is sent to it by text message. Typing that code shows that the number is yours.',
  },
  { type: 'paragraph', text: 'There is no password to remember, because every sign-in uses a new code.' },
];

const needHelp = section(
  'Need help?',
  p('A text message can be slow, or fail to arrive. If “Resend code” doesn’t help, one of these may.'),
  line,
  subtitle('My mobile number has changed'),
  // Operator: if you offer a web sign-in with e-mail and password, where the number can be changed, link to it here.
  p(
    'If an app is still signed in under your old number, open your profile there and change the number under “Edit Profile”.',
  ),
  p('Otherwise sign in with your new number. This creates a new profile.'),
  line,
  subtitle('My country isn’t in the list'),
  // Operator: say how this list is reviewed.
  p([
    'The list shows the countries that the sign-in service supports.',
    link('Tell us which country you need', urls.helpRequest),
  ]),
  line,
  subtitle('I still need help'),
  p([link('Visit the help center', urls.helpCentre)]),
);

const whoIsWendrel = section(
  'Who is Wendrel?',
  p(
    'Wendrel is a made-up company. It stands for the operator of this app: whoever publishes it and runs its servers for your church.',
  ),
  p(
    'Through the app a church shares its talks, events and messages, shows the way to its giving page, and invites people to join groups and to serve.',
  ),
  // Operator: describe how you secure your servers, and name any certification that you hold.
  p([
    'The app takes no payments and never asks for card or bank details. There is more about security at',
    address(urls.security),
  ]),
  p(['To learn more, visit', link(`${address(urls.home).text}.`, urls.home)]),
);

export const needHelpArticle = (theme: Theme) => toArticle(underTitle(needHelp), theme);

export const whoIsWendrelArticle = (theme: Theme) => toArticle(underTitle(whoIsWendrel), theme);
