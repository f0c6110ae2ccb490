// The privacy policy and the user agreement as typed text.
import { ArticleScreen } from './ArticleScreen';
import { privacyPolicyArticle } from './privacyPolicyArticle';
import { userAgreementArticle } from './userAgreementArticle';

export const PrivacyPolicy = () => <ArticleScreen article={privacyPolicyArticle} />;

export const UserAgreement = () => <ArticleScreen article={userAgreementArticle} />;
