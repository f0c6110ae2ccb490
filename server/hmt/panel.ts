// What the simulator's panel can do to the service at once: `POST /demo/hmt/{name}`. The areas add their own.
import { clearCheckins, fillGatherings, scanNewestBarcode } from './checkin/panel';
import type { Church } from './church';
import { takeEarliestItems } from './needs/publicNeeds';
import { expireTokens } from './signIn';

export const panelActions = {
  'expire-tokens': expireTokens,
  'take-earliest-items': takeEarliestItems,
  'scan-barcode': scanNewestBarcode,
  'fill-gatherings': fillGatherings,
  'clear-checkins': clearCheckins,
} satisfies Record<string, (church: Church) => void>;

export type PanelAction = keyof typeof panelActions;
