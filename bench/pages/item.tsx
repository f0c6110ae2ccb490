// Browser side of the item benchmark: presses a row of the first tab, and goes back.
import { clearItems } from '@/app/content/item/itemsSlice';
import { navigationService } from '@/app/navigation/navigationService';
import { frame, slowFrames, until } from '@/bench/support/inPage';
import { store } from './tabs';

export { install } from './tabs';

const itemPage = () => document.querySelector('[data-testid$="-item"]');

/** Until the page is painted with its title and its related talks. Every call reads the talk from the database. */
export async function openTalk(name: string): Promise<number> {
  const row = await until(() =>
    [...document.querySelectorAll('button')].find(button => button.textContent?.includes(name)),
  );
  // Presses in quick succession are ignored, and the last screen may still be sliding out.
  await slowFrames(1000);
  const begun = performance.now();
  row.click();
  await until(() => [name, 'MORE TALKS'].every(text => itemPage()?.textContent?.includes(text)));
  await frame();
  const time = performance.now() - begun;

  navigationService.goBack();
  await until(() => !itemPage());
  store.dispatch(clearItems());
  return time;
}
