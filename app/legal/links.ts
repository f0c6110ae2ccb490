// Every address that the legal and help documents link to, by role. All are made up: replace them before publishing.
import { links } from '@/platform/links';

/**
 * Builds link targets from a few base addresses and opens them on request. Documents refer to
 * `urls` by key; when a reader presses a link, `toArticle` or `HtmlTree` hands the stored string
 * to `openDocumentLink`, which passes it to the platform's opener. Changing a base moves each
 * entry built on it.
 */
const site = 'https://wendrel.example';
const legalCentre = 'https://legal.wendrel.example';
const helpCentre = 'https://help.wendrel.example';
const framework = 'https://privacy-framework.example';
const consumerAgency = 'https://consumer-agency.example';
const representative = 'https://representative.example';

/**
 * `developerPlatform`, the `mailto:` entries and others written in full don't follow the bases and
 * need their own edits. Keep the scheme on each entry: `openDocumentLink` passes the string on
 * unchanged, while `address` removes the scheme for display. `parentalControls` is a list, so
 * `link` can take its items but not the list itself.
 */
export const urls = {
  home: site,
  about: `${site}/about`,
  contact: `${site}/contact`,
  security: `${site}/security`,
  developers: `${site}/developers`,
  developerPlatform: 'https://platform.wendrel.example',
  optOutForm: `${site}/arbitration-opt-out.pdf`,

  legalCentre,
  privacyPolicy: `${legalCentre}/privacy`,
  privacyPolicyArchive: `${legalCentre}/privacy/archive`,
  privacyChoices: `${legalCentre}/privacy#choices`,
  privacyContact: `${legalCentre}/privacy#contact`,
  userAgreement: `${legalCentre}/user-agreement`,
  userAgreementArchive: `${legalCentre}/user-agreement/archive`,
  organizationAgreements: `${legalCentre}/organizations`,
  developerTerms: `${legalCentre}/developer-terms`,
  otherDocuments: `${legalCentre}/other-documents`,
  churchManagementTerms: `${legalCentre}/church-management`,
  companies: `${legalCentre}/companies`,
  cookieNotice: `${legalCentre}/cookies`,
  youTubeDisclosures: `${legalCentre}/youtube`,

  helpCentre,
  helpRequest: `${helpCentre}/requests/new`,
  helpCreatingAccount: `${helpCentre}/creating-an-account`,
  helpClosingAccount: `${helpCentre}/closing-an-account`,
  helpPausingSchedule: `${helpCentre}/pausing-a-schedule`,
  helpCancellingSchedule: `${helpCentre}/cancelling-a-schedule`,

  privacyEmail: 'mailto:privacy@wendrel.example',
  careEmail: 'mailto:care@wendrel.example',
  optOutEmail: 'mailto:opt-out@wendrel.example',
  infringementEmail: 'mailto:notices@wendrel.example',

  framework,
  frameworkParticipants: `${framework}/participants`,
  frameworkAnnex: `${framework}/annex-1`,
  arbitrationClaims: 'https://arbitration.example/claims',
  representativeInEu: `${representative}/contact/eu`,
  representativeInUk: `${representative}/contact/uk`,
  parentalControls: [
    'https://parental-controls-one.example',
    'https://parental-controls-two.example',
    'https://parental-controls-three.example',
  ],
  keepingDataSafe: `${consumerAgency}/keeping-data-safe`,
  scamAlerts: `${consumerAgency}/scam-alerts`,
  complaints: `${consumerAgency}/complaints`,
} as const;

/** When no app takes the address, the document stays as it is. */
export function openDocumentLink(url: string): void {
  // The press handlers that call this don't wait for a result, so a rejected promise is caught
  // here; otherwise it would surface as an unhandled rejection.
  links.open(url).catch(error => console.warn(`${url} could not be opened`, error));
}
