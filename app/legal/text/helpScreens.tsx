// The three short documents that the sign-in links to.
import { ArticleScreen } from './ArticleScreen';
import { mobileInfoArticle, needHelpArticle, whoIsWendrelArticle } from './helpArticles';

export const MobileInfo = () => <ArticleScreen article={() => mobileInfoArticle} />;

export const NeedHelp = () => <ArticleScreen article={needHelpArticle} />;

export const WhoIsWendrel = () => <ArticleScreen article={whoIsWendrelArticle} />;
