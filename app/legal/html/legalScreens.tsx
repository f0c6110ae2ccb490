// The privacy policy and the user agreement as HTML.
import { HtmlDocumentView } from './HtmlDocumentView';
import { privacyPolicyHtml } from './privacyPolicyHtml';
import { userAgreementHtml } from './userAgreementHtml';

export const PrivacyPolicy = () => <HtmlDocumentView htmlSource={privacyPolicyHtml} />;

export const UserAgreement = () => <HtmlDocumentView htmlSource={userAgreementHtml} />;
