// Slices of a single value.
import { type Checklist, createChecklistDuck, createDuck } from './ducks';

declare module '@/hmt/core/store/state' {
  interface ModuleState {
    /** The message of the last failure. */
    appError: string | null;
    /** One-time flags, which outlive a restart. */
    flags: Checklist;
    /** The id of the one open swipeable row. */
    openSwipeable: string | null;
  }
}

export const [, appErrorActions, appErrorReducer] = createDuck<string | null>('appError', null);

export const [flagsSelectors, flagsActions, flagsReducer] = createChecklistDuck('flags', {
  hasPromptedForCheckinPhoto: false,
});

export const [openSwipeableSelectors, openSwipeableActions, openSwipeableReducer] = createDuck<string | null>(
  'openSwipeable',
  null,
);
