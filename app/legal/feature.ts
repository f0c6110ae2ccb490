// Registers the legal documents and help pages.
import type { Feature } from '@/app/core/store/feature';
import { placeholderModal } from '@/app/navigation/placeholders';

declare module '@/app/navigation/routes' {
  interface Routes {
    TermsAndConditionsModal: undefined;
    PrivacyPolicyModal: undefined;
    NeedHelpModal: undefined;
    MobileInfoModal: undefined;
    WhoIsWendrelModal: undefined;
  }
}

export const legalFeature: Feature = {
  modals: {
    TermsAndConditionsModal: placeholderModal,
    PrivacyPolicyModal: placeholderModal,
    NeedHelpModal: placeholderModal,
    MobileInfoModal: placeholderModal,
    WhoIsWendrelModal: placeholderModal,
  },
};
