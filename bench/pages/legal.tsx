// Browser side of the legal benchmark: opens a document over the tabs, and closes it.
import { lazyModal } from '@/app/core/lazy/lazyModal';
import { legalFeature } from '@/app/legal/feature';
import { UserAgreement } from '@/app/legal/html/legalScreens';
import { navigationService } from '@/app/navigation/navigationService';
import { closeHeader } from '@/app/navigation/screenOptions';
import { frame, slowFrames, until } from '@/bench/support/inPage';

export { install } from './tabs';

/** The benchmarks are built with the production flags, which choose the typed text. Call this before `install`. */
export function chooseHtmlForm(): void {
  legalFeature.modals!.TermsAndConditionsModal = {
    screen: lazyModal(async () => UserAgreement),
    options: closeHeader,
  };
}

async function open(route: 'TermsAndConditionsModal' | 'NeedHelpModal', firstWords: string) {
  const isShown = () => document.body.textContent.includes(firstWords);
  // The last screen may still be sliding out.
  await slowFrames(1000);
  const begun = performance.now();
  navigationService.navigate(route);
  await until(isShown);
  await frame();
  const time = performance.now() - begun;

  await slowFrames(500);
  navigationService.goBack();
  await until(() => !isShown());
  return time;
}

export const openTerms = () => open('TermsAndConditionsModal', 'Sample text.');

export const openHelp = () => open('NeedHelpModal', 'A text message can be slow');
