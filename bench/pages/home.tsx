// Browser side of the Home benchmark: the home tab inside the app's whole navigation tree.
import { getCards } from '@/app/content/home/cardSelectors';
import { slowFramesWhile, until } from '@/bench/support/inPage';
import { renew, store } from './tabs';

export { install } from './tabs';

/** A brisk flick: 2,400 points a second. */
const perFrame = 40;

const findList = () => document.querySelector<HTMLElement>('[data-testid="homeCards"]');

const scrollToEnd = (view: HTMLElement) =>
  slowFramesWhile(() => {
    if (view.scrollTop + view.clientHeight >= view.scrollHeight - 1) return false;
    view.scrollTop += perFrame;
    return true;
  });

/** Remounts the tabs first, so that every round meets cards that haven't been rendered or seen yet. */
export async function scrollHome(): Promise<number> {
  await renew();
  await until(() =>
    getCards(store.getState()).every(card => card.showBookmark !== undefined || card.timeframe),
  );
  await until(() => findList()?.querySelector('[aria-label="Play audio"]'));
  return scrollToEnd(findList()!);
}

/** As long as Home, which must have been scrolled before. */
export async function scrollEmptyPage(): Promise<number> {
  const empty = document.createElement('div');
  empty.style.cssText = 'position: fixed; inset: 0; overflow: auto; background: white';
  empty.append(
    Object.assign(document.createElement('div'), { style: `height: ${findList()!.scrollHeight}px` }),
  );
  document.body.append(empty);
  const time = await scrollToEnd(empty);
  empty.remove();
  return time;
}
