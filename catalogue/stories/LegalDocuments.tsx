import * as html from '@/app/legal/html/legalScreens';
import { MobileInfo, NeedHelp, WhoIsWendrel } from '@/app/legal/text/helpScreens';
import * as text from '@/app/legal/text/legalScreens';

export const legalStories = {
  'Mobile sign-in': () => <MobileInfo />,
  'Need help': () => <NeedHelp />,
  'Who is Wendrel': () => <WhoIsWendrel />,
  'Privacy policy': () => <text.PrivacyPolicy />,
  'Privacy policy, HTML': () => <html.PrivacyPolicy />,
  'User agreement': () => <text.UserAgreement />,
  'User agreement, HTML': () => <html.UserAgreement />,
};
