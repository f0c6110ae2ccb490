// Routine and saga that open the church's giving page outside the app.
import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { createRoutine } from '@/app/core/routines/routine';
import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { getNoExternalLinks } from '@/app/core/store/global';
import { getActiveTabRoute } from '@/app/navigation/navigation';
import { navigationService } from '@/app/navigation/navigationService';
import { openLink } from '@/app/navigation/webLinks';

interface GivingLink {
  giving_link: string;
  /** The screen only led out of the app, so the user goes back to where it was found. */
  redirect_tab?: boolean;
  source: string;
  itemId?: string;
  /** The key of the route that shows the container. */
  containerId?: string;
}

interface Opened {
  source: string;
  event: 'giving_link.click';
  givingLink: string;
}

export const givingLinkRoutine = createRoutine<GivingLink, Opened>('give/NAVIGATE_TO_GIVING_LINK');

export const navigateToGivingLink = givingLinkRoutine.trigger;

function* navigateToGivingLinkSaga({ giving_link, redirect_tab, source }: GivingLink): SagaGenerator<Opened> {
  if (!(yield* select(getNoExternalLinks))) yield* call(openLink, giving_link);
  if (redirect_tab) navigationService.returnToTab(yield* select(getActiveTabRoute));
  return { source, event: 'giving_link.click', givingLink: giving_link };
}

export const givingRootSaga = () =>
  watchRoutine({
    routine: givingLinkRoutine,
    saga: navigateToGivingLinkSaga,
    analytics: {
      event: 'giving_link.click',
      attributes: ({ source, givingLink }) => ({ Source: source, Path: givingLink }),
    },
  });
