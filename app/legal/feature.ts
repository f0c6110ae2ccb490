// Registers the legal documents and help pages.
import type { Feature } from '@/app/core/store/feature';
import { closeHeader } from '@/app/navigation/screenOptions';
import {
  MobileInfoModal,
  NeedHelpModal,
  PrivacyPolicyModal,
  TermsAndConditionsModal,
  WhoIsWendrelModal,
} from './legalModals';

/**
 * Adds five modal routes to the app's typed `Routes` by declaration merging, each without
 * parameters, and pairs the same names with their screens and the shared `closeHeader` options. A
 * new modal needs its name in both places.
 */
declare module '@/app/navigation/routes' {
  interface Routes {
    TermsAndConditionsModal: undefined;
    PrivacyPolicyModal: undefined;
    NeedHelpModal: undefined;
    MobileInfoModal: undefined;
    WhoIsWendrelModal: undefined;
  }
}

/**
 * `satisfies` checks the object against `Feature` while its inferred type keeps the exact route
 * names.
 */
export const legalFeature = {
  modals: {
    TermsAndConditionsModal: { screen: TermsAndConditionsModal, options: closeHeader },
    PrivacyPolicyModal: { screen: PrivacyPolicyModal, options: closeHeader },
    NeedHelpModal: { screen: NeedHelpModal, options: closeHeader },
    MobileInfoModal: { screen: MobileInfoModal, options: closeHeader },
    WhoIsWendrelModal: { screen: WhoIsWendrelModal, options: closeHeader },
  },
} satisfies Feature;
