import * as html from '@/app/legal/html/legalScreens';
import { MobileInfo, NeedHelp, WhoIsWendrel } from '@/app/legal/text/helpScreens';
import * as text from '@/app/legal/text/legalScreens';

export const legalStories = {
  'Mobile Info': () => <MobileInfo />,
  'Privacy Policy': () => <text.PrivacyPolicy />,
  'Need Help': () => <NeedHelp />,
  'Terms and Conditions': () => <text.UserAgreement />,
  'Who is Wendrel': () => <WhoIsWendrel />,
};

export const htmlLegalStories = {
  'Privacy policy, HTML': () => <html.PrivacyPolicy />,
  'User agreement, HTML': () => <html.UserAgreement />,
};
