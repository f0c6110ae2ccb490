// The privacy policy as HTML, with the passages that only this form has.
import { urls } from '@/app/legal/links';
import { address, b, blank, li, link, p, section } from '@/app/legal/wording/blocks';
import * as policy from '@/app/legal/wording/privacyPolicy';
import { youTube } from '@/app/legal/wording/youTube';
import { asSubsection, blocksHtml, topicHtml } from './toHtml';

/**
 * Assembles the policy as one HTML string while the module loads: shared wording and the extra
 * passages here become HTML topic by topic and are joined in reading order inside one `section`.
 * The passages stay blocks until `topicHtml` or `blocksHtml` converts them, except
 * `dataCategories`, which is HTML already. Runs are joined by single spaces, so closing
 * punctuation belongs inside a link's text, as in 'list of companies.', or a gap would appear
 * before it.
 */
const relatedCompanies = p([
  'The policy speaks for those on our',
  link('list of companies.', urls.companies),
  'Groups, events, check-in and serving come from a church-management service, which may have its own',
  link('terms', urls.churchManagementTerms),
  'and',
  link('privacy policy.', urls.churchManagementTerms),
]);

/**
 * `blocksHtml` puts neighboring bullets into one list, so these extend the list of
 * `policy.sharing` if that section ends with a bullet, and otherwise start their own.
 */
const furtherRecipients = [
  li('Your church’s giving page, when you open it.'),
  li('Whoever you choose in your phone’s share sheet.'),
  li(blank('say what happens to data if your business is sold')),
];

const frameworks = [
  ...policy.frameworkBasics,
  p([
    'See a framework’s own site,',
    policy.frameworkSite,
    'and its participants at',
    policy.frameworkParticipants,
  ]),
  policy.arbitrationOfClaims,
];

const california = section('Rights of people in California', p('The app sends these categories of data:'));

/**
 * Written by hand because blocks can't nest one list in another. It doesn't pass through
 * `escapeHtml`, so special characters must be entered as entities. The line breaks between items
 * don't show: `parseHtml` reduces them to a space, which `groupLines` drops.
 */
const dataCategories = `<ul>
  <li>Identifiers<ul>
    <li>of you<ul><li>name, mobile number, e-mail and mailing address</li></ul></li>
    <li>of your phone<ul><li>device ids and the token for notifications</li></ul></li>
  </ul></li>
  <li>Your birth date and pictures, if you add them</li>
  <li>Your position, if you allow it</li>
  <li>Your church, and what you do in the app</li>
  <li>Details of your family and others, if you enter them</li>
</ul>`;

/**
 * Kept apart from `california` because the hand-written list has to stand between its introduction
 * and these rights.
 */
const californianRights = [
  p([
    b('Information and access.'),
    `${blank('say how people learn what you hold')} Requests go to`,
    policy.privacyEmail,
  ]),
  p([b('Deletion.'), blank('say what you delete on request')]),
  p([b('Financial incentives.'), 'The app offers no reward for personal data.']),
  p([b('Equal treatment.'), blank('state your rule for people who use these rights')]),
  p([b('Refusing a sale.'), blank('say whether you sell data, and how people refuse')]),
];

const nevada = section(
  'People in Nevada',
  p(blank('say how people in Nevada refuse the sale of their data')),
);

const representative = section(
  'Representative in the EU and the UK',
  p([
    `${blank('name your data-protection representative, if you have one')} There is a contact form for`,
    link('the European Union', urls.representativeInEu),
    'and one for',
    link('the United Kingdom.', urls.representativeInUk),
  ]),
);

/**
 * A subsection's heading is printed only as the bold lead-in of a paragraph right after it, so a
 * section given to `asSubsection` must begin with a paragraph. Where only part of a shared section
 * is wanted, `section` pairs its heading with chosen blocks. A `null` id leaves the attribute out.
 */
const topics = [
  topicHtml('who', policy.who, relatedCompanies, ...policy.scope.blocks),
  topicHtml('how-we-collect', policy.collection, ...[policy.payments, policy.position].flatMap(asSubsection)),
  topicHtml('how-we-use', policy.use),
  topicHtml('how-we-share', policy.sharing, ...furtherRecipients),
  topicHtml('data-transfers', policy.transfers),
  topicHtml('security', policy.security),
  topicHtml('retention', policy.retention),
  topicHtml(null, policy.rights),
  topicHtml(
    'children',
    section(policy.children.heading, policy.childrenBasics, policy.ageOfMajority),
    ...[policy.choices, policy.furtherRights, policy.access, policy.updates].flatMap(asSubsection),
  ),
  topicHtml('contact', policy.contact, p(['There is also a form at', address(urls.contact)])),
  topicHtml(
    'swiss-users',
    policy.europe,
    ...frameworks,
    ...asSubsection(policy.legalBasis),
    ...asSubsection(section(policy.europeanTransfers.heading, policy.europeanTransferTerms)),
  ),
  topicHtml('your-rights', california) + dataCategories + blocksHtml(californianRights),
  topicHtml('nevada-residents', nevada, ...asSubsection(youTube)),
  topicHtml('representative', representative),
];

/**
 * The one outer `section` lets `HtmlDocumentView` cut its first render to 26 child nodes; without
 * it the cut would apply inside each top-level element instead. The last `div` is empty, and
 * `heightOf` reads 32 from its style to leave space at the end.
 */
export const privacyPolicyHtml = `<section>
  <h2>WENDREL PRIVACY POLICY</h2>
  ${blocksHtml(policy.opening.blocks)}
  ${topics.join('\n')}
  <div style="height: 32px"></div>
</section>`;
