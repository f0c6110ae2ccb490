// Saga that opens an item that is an external web page, and navigates back to the item's list.
import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { createRoutine } from '@/app/core/routines/routine';
import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { getNoExternalLinks } from '@/app/core/store/global';
import { getActiveTabRoute } from '@/app/navigation/navigation';
import { navigationService } from '@/app/navigation/navigationService';
import { openLink } from '@/app/navigation/webLinks';
import type { LinkBehind } from './linkBehindRoute';

type Opened = LinkBehind & { event: 'external_link.click' };

const externalLinkRoutine = createRoutine<LinkBehind, Opened>('website/NAVIGATE_TO_EXTERNAL_LINK');

export const navigateToExternalLink = externalLinkRoutine.trigger;

/**
 * The screen's key is read before the page opens, because another screen may be current once
 * openLink is done. With external links turned off the opening is skipped, yet the return to the
 * tab and the result stay the same.
 */
function* navigateToExternalLinkSaga({ link, uuid }: LinkBehind): SagaGenerator<Opened> {
  const screen = navigationService.getCurrentRoute()?.key;
  if (!(yield* select(getNoExternalLinks))) yield* call(openLink, link);
  // The tab is selected from the store only now, so it is the one active after the opening.
  navigationService.returnToTab(yield* select(getActiveTabRoute), screen);
  return { uuid, event: 'external_link.click', link };
}

export const websiteSaga = () =>
  watchRoutine({
    routine: externalLinkRoutine,
    saga: navigateToExternalLinkSaga,
    analytics: {
      event: 'external_link.click',
      // The analytics attributes are renamed from the link's fields: uuid is sent as UUID and link
      // as Path.
      attributes: ({ uuid, link }) => ({ UUID: uuid, Path: link }),
    },
  });
