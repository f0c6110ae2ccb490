// Sends what is selected for the family.
import { StackActions } from '@react-navigation/native';
import { checkinAnalytics } from '@/hmt/core/analytics';
import type { PrecheckResult } from '@/hmt/core/apiTypes/checkinRecords';
import { currentUserFamilyIdSelector } from '@/hmt/core/records/currentUser';
import { individualModule } from '@/hmt/core/records/individualModule';
import { showErrorNotification, showSuccessNotification } from '@/hmt/core/store/notification';
import type { ModuleState, ModuleThunk } from '@/hmt/core/store/state';
import type { ModuleNavigation } from '@/hmt/kit/navigation/hooks';
import type { ModuleRouteName } from '@/hmt/kit/navigation/routes';
import { pluralize } from '@/lib/pluralize';
import {
  checkinIndividualEventModule,
  getChoiceName,
  getIsInstantCheckin,
} from './checkinIndividualEventModule';
import { checkinCampusSelectors, checkinConfigActions, checkinContactsSelectors } from './checkinState';
import {
  checkedInIndividualEventsSelector,
  familyIdsSelector,
  isChildOrOtherCheckedInSelector,
} from './familyEvents';
import { getCurrentFamilyEvents, loadIndividualEvents, watchOwner } from './loadCheckin';
import { findNextScreen, planPrecheck } from './precheckDecisions';
import { CheckinRoute } from './routes';
import { checkinSelectedEventsActions, checkinSelectedEventsSelectors } from './selectedEvents';

const { createCheckin } = checkinIndividualEventModule;
const { getAllSelectedEvents } = checkinSelectedEventsSelectors;
const { deselectEvent, setFamilyEvents } = checkinSelectedEventsActions;

const listPrechecks = (state: ModuleState) =>
  familyIdsSelector(state).flatMap(id => checkedInIndividualEventsSelector(id, 'prechecked')(state));

/** If nobody's choices could be loaded, it isn't about anybody in particular. */
function explainMissing(missing: readonly number[], state: ModuleState): { error: string } | false {
  if (missing.length === familyIdsSelector(state).length) return false;
  const names = missing.map(id => individualModule.entitySelector(id)(state)?.name ?? '');
  return {
    error: `Nothing was sent, since the events of ${names.join(' and ')} couldn’t be loaded. Please try again.`,
  };
}

const REFUSAL_DURATION_MS = 7000;

/** Keeps the button below the screen in reach. */
export const TOAST_OFFSET = 56;

/** Names the refused choices and unselects them. */
const handleRefusedChoices =
  (results: readonly PrecheckResult[]): ModuleThunk<void> =>
  (dispatch, getState) => {
    const refused = results.filter(({ errors }) => errors?.length);
    if (refused.length === 0) return;
    const selected = getAllSelectedEvents()(getState());
    const lines = refused.map(result => {
      const name = getChoiceName(selected[result.individualId]?.[result.id] ?? result);
      return [name, result.errors?.join(' | ')].filter(Boolean).join(': ');
    });
    const text = ['Failed to Check-In to the following events.\n', ...lines].join('\n');
    dispatch(showErrorNotification, text, { duration: REFUSAL_DURATION_MS, bottomOffset: TOAST_OFFSET });
    for (const { individualId, id } of refused) {
      dispatch(deselectEvent(individualId, id));
    }
  };

/** Unlike `navigate`, it doesn't bring back a tab that the user has left while the answer was awaited. */
function openInStack(navigation: ModuleNavigation, name: ModuleRouteName): void {
  const isInStack = navigation.getState().routes.some(route => route.name === name);
  navigation.dispatch(isInStack ? StackActions.popTo(name) : StackActions.push(name));
}

/** For `useSubmit`: it fails if nothing was sent or no answer came, and then leaves everything as it is. */
export const createPrecheck =
  (navigation: ModuleNavigation, isEdit = false): ModuleThunk<Promise<boolean | { error: unknown }>> =>
  async (dispatch, getState) => {
    const isCurrent = watchOwner(getState);
    const familyId = currentUserFamilyIdSelector(getState()) ?? 0;
    const campusId = checkinCampusSelectors.getCampusId(getState());
    const selectedByUser = getAllSelectedEvents()(getState());
    const known = listPrechecks(getState());
    const missing = await dispatch(loadIndividualEvents, familyIdsSelector(getState()), false);
    const current = missing?.length === 0 ? listPrechecks(getState()) : known;
    const { selected, precheck } = planPrecheck(selectedByUser, known, current);
    // A reload that was under way may have undone an edit.
    const restore = () => {
      if (isCurrent()) dispatch(setFamilyEvents(selected));
    };
    restore();
    if (!missing) return false;
    if (missing.length > 0) return explainMissing(missing, getState());
    // One of those may be a child's, about whom nobody would get messages any more.
    if (isChildOrOtherCheckedInSelector(getState()) && !checkinContactsSelectors.hasRecipients(getState())) {
      openInStack(navigation, CheckinRoute.TextNotifications);
      return true;
    }

    const contacts = checkinContactsSelectors.getSelectedContacts(getState());
    if (isEdit) checkinAnalytics.sendEvent('PrecheckEdited');
    else {
      const metrics = { ContentLength: contacts.length };
      checkinAnalytics.sendEvent('PrecheckCreated', undefined, undefined, metrics);
    }
    const { data, error } = await dispatch(createCheckin.execute, { familyId, campusId, contacts, precheck });
    if (error) {
      restore();
      return { error };
    }
    if (!isCurrent()) return true;

    const results = data ?? [];
    dispatch(handleRefusedChoices, results);
    const next = findNextScreen(results);
    if (next === CheckinRoute.CheckinSuccess) navigation.reset({ index: 0, routes: [{ name: next }] });
    else openInStack(navigation, next);
    void dispatch(getCurrentFamilyEvents, next === CheckinRoute.CheckinSuccess);
    if (next === CheckinRoute.FamilyMembers) return true;

    const { length } = results.filter(getIsInstantCheckin);
    if (next === CheckinRoute.PrecheckSuccess && length > 0) {
      dispatch(showSuccessNotification, `${length} Successful Instant ${pluralize('Check-In', length)}`);
    }
    dispatch(checkinConfigActions.mergeConfig({ overrideNavigation: false }));
    return true;
  };
