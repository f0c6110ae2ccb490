// Browser side of the settings benchmark: opens the settings from the header of a tab, and a list in the same tab.
import { getNavigationRoutes } from '@/app/navigation/navigation';
import { navigationService } from '@/app/navigation/navigationService';
import { frame, slowFrames, until } from '@/bench/support/inPage';
import { store } from './tabs';

export { install } from './tabs';

/** From the call until the screen is painted, which it leaves again. */
async function timeUntil(open: () => void, isShown: () => boolean): Promise<number> {
  // Presses in quick succession are ignored, and the last screen may still be sliding out.
  await slowFrames(1000);
  const begun = performance.now();
  open();
  await until(isShown);
  await frame();
  const time = performance.now() - begun;
  navigationService.goBack();
  await until(() => !isShown());
  return time;
}

export const openSettings = () =>
  timeUntil(
    () => document.querySelector<HTMLElement>('[aria-label="Settings icon"]')!.click(),
    () => [...document.querySelectorAll('button')].some(row => row.textContent === 'Terms of use'),
  );

/** The tab's own list once more, above the tab. */
export function openList(): Promise<number> {
  const [tab] = getNavigationRoutes(store.getState());
  const { uuid, name, type } = tab!.container;
  return timeUntil(
    () => navigationService.open(tab!.routeName, { uuid, name, type }, false, null),
    () => {
      const [, pushed] = document.querySelectorAll('[data-testid="listView"]');
      return (pushed?.querySelectorAll('button').length ?? 0) >= 9;
    },
  );
}
