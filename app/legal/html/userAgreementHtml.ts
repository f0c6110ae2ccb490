// The user agreement as HTML, with the passages that only this form has.
import { urls } from '@/app/legal/links';
import { link, p, type Section, section } from '@/app/legal/wording/blocks';
import * as terms from '@/app/legal/wording/userAgreement';
import { youTube } from '@/app/legal/wording/youTube';
import { asSubsection, blocksHtml, inlineHtml, topicHtml } from './toHtml';

/**
 * Composes the agreement as one HTML string while the module loads, from shared wording plus a few
 * passages of its own. Headings have two ranks: `partHtml` opens a main part with an `h2`, which
 * `HtmlTree` exposes as level 2, and `topicHtml` writes a bold `div`, which becomes level 3.
 */
const partHtml = (id: string, { heading, blocks }: Section) =>
  `<h2 id="${id}"><b>${heading}</b></h2>${blocksHtml(blocks)}`;

/**
 * Built by hand because the first item carries an id, which `blocksHtml` can't write.
 */
const kindsOfUse = `<ul>
  <li id="use-by-individuals">${inlineHtml(terms.useByIndividuals)}</li>
  ${terms.otherUses.map(use => `<li>${inlineHtml(use)}</li>`).join('')}
</ul>`;

const otherDocuments = p([
  'Any',
  link('other documents', urls.otherDocuments),
  'are listed in the',
  link('legal portal.', urls.legalCentre),
]);

/**
 * `signing-up` borrows only the heading of its shared section and takes `howToSignUp` as its body.
 * `entireAgreement` is passed last so that it closes the document after the YouTube passage.
 */
const body = [
  blocksHtml(terms.opening.blocks) + kindsOfUse + blocksHtml([...terms.furtherTerms, otherDocuments]),
  partHtml('aboutus', terms.about),
  partHtml('individual-account', terms.account),
  topicHtml('signing-up', section(terms.signingUp.heading, p(terms.howToSignUp))),
  topicHtml('closing-your-account', terms.closing),
  topicHtml('making-payments', terms.payments),
  topicHtml('recurring-payments', terms.recurringPayments),
  topicHtml('responsibility', terms.responsibility),
  partHtml('other-legal-terms', terms.otherTerms),
  topicHtml('electronic-communications', terms.communications),
  topicHtml('limitation-liability', terms.liability),
  topicHtml('warranties-release', terms.warranties),
  topicHtml('agreement-arbitrate', terms.arbitration),
  topicHtml('intellectual-property', terms.intellectualProperty),
  topicHtml('info-about-you', terms.aboutYou),
  topicHtml(
    'miscellaneous',
    section(terms.miscellaneousHeading, ...terms.fraud, ...terms.generalTerms),
    ...asSubsection(youTube),
    ...terms.entireAgreement,
  ),
];

/**
 * The blocks of `opening` already start `body`, so only its heading is used here.
 */
export const userAgreementHtml = `<section>
  <h2>${terms.opening.heading}</h2>
  ${body.join('\n')}
</section>`;
