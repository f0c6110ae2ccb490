// Routine and saga that open the church's giving page outside the app.
import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { createRoutine } from '@/app/core/routines/routine';
import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { currentBundleVersion } from '@/app/core/store/currentBundleVersion';
import { getNoExternalLinks } from '@/app/core/store/global';
import { getActiveTabRoute } from '@/app/navigation/navigation';
import { navigationService } from '@/app/navigation/navigationService';
import { getQueries, getUrlWithoutQuery, openLink } from '@/app/navigation/webLinks';
import { getIdentityKey } from '@/app/services/identity/auth';
import { getSelectedCampusUuid } from '@/app/tenant/campus';
import { getActiveTenantUuid } from '@/app/tenant/tenant';

interface GivingLink {
  giving_link: string;
  /** The screen only led out of the app, so the user goes back to where it was found. */
  redirect_tab?: boolean;
  source: string;
  itemId?: string;
  /** The container whose link it is. */
  containerId?: string;
  /** The part of the app that the button belongs to. */
  clickOrigin?: 'ProfileMyGiving';
}

interface Opened {
  source: string;
  event: 'giving_link.click';
  givingLink: string;
}

const givingHosts = (
  process.env.EXPO_PUBLIC_GIVING_HOSTS ?? 'giving.example,qa.giving.example,sandbox.giving.example'
)
  .split(/[\s,]+/)
  .filter(Boolean);

const givingLinkPattern = new RegExp(
  `^https://(www\\.)?(${givingHosts.join('|').replaceAll('.', '\\.')})/g/[a-z0-9%?&=-]+$`,
  'i',
);

/** Whether a link leads to Wendrel's own giving pages, which are told where the user comes from. */
export const isWendrelGivingLink = (link?: string | null) => !!link && givingLinkPattern.test(link);

type Parameters = Record<string, string | string[] | null | undefined>;

function writeValue(value: Parameters[string]): string {
  if (Array.isArray(value)) throw new Error('Value is not a string or undefined');
  return encodeURIComponent(value ?? '');
}

/** Adds the parameters to the link's own query, in the order of their names. */
export function createWendrelGivingLink(link: string | null | undefined, parameters: Parameters): string {
  if (!link) return '';
  const query = Object.entries({ ...getQueries(link), ...parameters })
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([key, value]) => `${key}=${writeValue(value)}`)
    .join('&');
  return getUrlWithoutQuery(link) + (query && `?${query}`);
}

export const givingLinkRoutine = createRoutine<GivingLink, Opened>('give/NAVIGATE_TO_GIVING_LINK');

export const navigateToGivingLink = givingLinkRoutine.trigger;

function* addContext({ giving_link, itemId, containerId, clickOrigin }: GivingLink): SagaGenerator<string> {
  if (!isWendrelGivingLink(giving_link)) return giving_link;
  return createWendrelGivingLink(giving_link, {
    appId: yield* select(getActiveTenantUuid),
    campusId: yield* select(getSelectedCampusUuid),
    appVersion: yield* select(currentBundleVersion),
    identityKey: yield* select(getIdentityKey),
    itemId,
    containerId,
    clickOrigin,
  });
}

function* navigateToGivingLinkSaga(payload: GivingLink): SagaGenerator<Opened> {
  const { giving_link, redirect_tab, source } = payload;
  const screen = navigationService.getCurrentRoute()?.key;
  if (!(yield* select(getNoExternalLinks))) yield* call(openLink, yield* addContext(payload));
  if (redirect_tab) navigationService.returnToTab(yield* select(getActiveTabRoute), screen);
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
