// Browser side of the events benchmark: presses a tab of the app's whole navigation tree.
import { frame, timed } from '@/bench/support/inPage';
import { renew } from './tabs';

export { install } from './tabs';

function pressTab(name: string) {
  const tab = [...document.querySelectorAll<HTMLElement>('[role="tab"]')].find(it => it.textContent === name);
  if (!tab) throw new Error(`There is no tab "${name}"`);
  tab.click();
}

/** FlashList keeps its rows transparent until it has measured them. */
const isRowShown = () =>
  document.querySelector('[data-testid="list0"]')?.checkVisibility({ opacityProperty: true }) ?? false;

/** From the press until the first row is shown. The tabs are remounted first, because a tab keeps its screen. */
export async function openTab(name: string): Promise<number> {
  pressTab('Home');
  await renew();
  await new Promise(resolve => requestIdleCallback(resolve));
  if (isRowShown()) throw new Error('A list is shown before its tab was pressed');
  return timed(async () => {
    pressTab(name);
    while (!isRowShown()) await frame();
  });
}
