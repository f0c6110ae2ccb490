// The five legal and help screens. Each is lazy-loaded, and a build loads only its own form of the long documents.
import { featureFlags } from '@/app/core/config/flags';
import { lazyModal } from '@/app/core/lazy/lazyModal';

const shouldUseHtml = featureFlags.UPDATE_TERMS_AND_POLICY();

export const MobileInfoModal = lazyModal(async () => (await import('./text/helpScreens')).MobileInfo);

export const NeedHelpModal = lazyModal(async () => (await import('./text/helpScreens')).NeedHelp);

export const WhoIsWendrelModal = lazyModal(async () => (await import('./text/helpScreens')).WhoIsWendrel);

export const PrivacyPolicyModal = lazyModal(
  async () =>
    (await (shouldUseHtml ? import('./html/legalScreens') : import('./text/legalScreens'))).PrivacyPolicy,
);

export const TermsAndConditionsModal = lazyModal(
  async () =>
    (await (shouldUseHtml ? import('./html/legalScreens') : import('./text/legalScreens'))).UserAgreement,
);
