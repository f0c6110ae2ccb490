// Sends what is selected for the family. It is the family's whole state at the campus: whoever is missing loses their
// place.
import { StackActions } from '@react-navigation/native';
import { checkinAnalytics } from '@/hmt/core/analytics';
import type { CheckinIndividualEvent, PrecheckResult } from '@/hmt/core/apiTypes/checkinRecords';
import { currentUserFamilyIdSelector } from '@/hmt/core/records/currentUser';
import { showErrorNotification, showSuccessNotification } from '@/hmt/core/store/notification';
import type { ModuleThunk } from '@/hmt/core/store/state';
import type { ModuleNavigation } from '@/hmt/kit/navigation/hooks';
import type { ModuleRouteName } from '@/hmt/kit/navigation/routes';
import { pluralize } from '@/lib/pluralize';
import {
  checkinIndividualEventModule,
  getChoiceName,
  getIsInstantCheckin,
  hasCheckin,
  individualAssignementShouldPrintCheckinLabel,
  parseIndividualEventId,
} from './checkinIndividualEventModule';
import { checkinCampusSelectors, checkinConfigActions, checkinContactsSelectors } from './checkinState';
import {
  checkedInIndividualEventsSelector,
  familyIdsSelector,
  isChildOrOtherCheckedInSelector,
} from './familyEvents';
import { getCurrentFamilyEvents, loadIndividualEvents, watchOwner } from './loadCheckin';
import { CheckinRoute } from './routes';
import {
  checkinSelectedEventsActions,
  checkinSelectedEventsSelectors,
  type SelectedEvents,
  selectedEventsReducer,
} from './selectedEvents';

const { createCheckin } = checkinIndividualEventModule;
const { getAllSelectedEvents } = checkinSelectedEventsSelectors;
const { selectEvent, deselectEvent, setFamilyEvents } = checkinSelectedEventsActions;

/**
 * The pre-checks that the user couldn't know of: another phone of the family has sent them since, or somebody's choices
 * weren't loaded. Null if they can't be loaded now.
 */
const loadUnknownPrechecks =
  (): ModuleThunk<Promise<CheckinIndividualEvent[] | null>> => async (dispatch, getState) => {
    const family = familyIdsSelector(getState());
    const listPrechecks = () =>
      family.flatMap(id => checkedInIndividualEventsSelector(id, 'prechecked')(getState()));
    const known = new Set(listPrechecks().map(({ id }) => id));
    const outcome = await dispatch(loadIndividualEvents, family, false);
    // Those that were known may have been unselected.
    return outcome === 'loaded' ? listPrechecks().filter(({ id }) => !known.has(id)) : null;
  };

const REFUSAL_DURATION_MS = 7000;

/** Keeps the button below the screen in reach. */
export const TOAST_OFFSET = 56;

/** Names the refused choices and unselects them. Gives whether there are any. */
const handleRefusedChoices =
  (results: readonly PrecheckResult[]): ModuleThunk<boolean> =>
  (dispatch, getState) => {
    const refused = results.filter(({ errors }) => errors?.length);
    if (refused.length === 0) return false;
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
    return true;
  };

const toPrecheck = (selected: SelectedEvents) =>
  Object.values(selected)
    .flatMap(events => Object.keys(events))
    .map(id => {
      const { individualId, eventId, assignmentId } = parseIndividualEventId(id);
      return {
        individualId: individualId ?? '',
        ...(eventId ? { eventId } : { assignmentId: assignmentId ?? '' }),
      };
    });

/** Whether the family has to pass a check-in station. */
const hasToCollect = (results: readonly PrecheckResult[]): boolean =>
  results.some(
    result => individualAssignementShouldPrintCheckinLabel(result) || hasCheckin(result, 'prechecked'),
  );

/** Unlike `navigate`, it doesn't bring back a tab that the user has left while the answer was awaited. */
function openInStack(navigation: ModuleNavigation, name: ModuleRouteName): void {
  const isInStack = navigation.getState().routes.some(route => route.name === name);
  navigation.dispatch(isInStack ? StackActions.popTo(name) : StackActions.push(name));
}

/** For `useSubmit`: resolves to false if nothing was sent or no answer came, and then leaves everything as it is. */
export const createPrecheck =
  (navigation: ModuleNavigation, isEdit = false): ModuleThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isCurrent = watchOwner(getState);
    const familyId = currentUserFamilyIdSelector(getState()) ?? 0;
    const campusId = checkinCampusSelectors.getCampusId(getState());
    const selected = getAllSelectedEvents()(getState());
    const unknown = await dispatch(loadUnknownPrechecks);
    const wanted = (unknown ?? []).reduce(
      (all, choice) => selectedEventsReducer(all, selectEvent(choice.individualId, choice)),
      selected,
    );
    // A reload that was under way may have undone an edit.
    const restore = () => {
      if (isCurrent()) dispatch(setFamilyEvents(wanted));
    };
    restore();
    if (!unknown) return false;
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
    const precheck = toPrecheck(getAllSelectedEvents(true)(getState()));
    const { data, error } = await dispatch(createCheckin.execute, { familyId, campusId, contacts, precheck });
    if (error) {
      restore();
      return false;
    }
    if (!isCurrent()) return true;

    const results = data ?? [];
    if (dispatch(handleRefusedChoices, results) || results.length === 0) {
      void dispatch(getCurrentFamilyEvents, false);
      openInStack(navigation, CheckinRoute.FamilyMembers);
      return true;
    }
    const isCollecting = hasToCollect(results);
    if (isCollecting) {
      const { length } = results.filter(getIsInstantCheckin);
      const text = `${length} Successful Instant ${pluralize('Check-In', length)}`;
      if (length > 0) dispatch(showSuccessNotification, text);
      openInStack(navigation, CheckinRoute.PrecheckSuccess);
    } else {
      navigation.reset({ index: 0, routes: [{ name: CheckinRoute.CheckinSuccess }] });
    }
    void dispatch(getCurrentFamilyEvents, !isCollecting);
    dispatch(checkinConfigActions.mergeConfig({ overrideNavigation: false }));
    return true;
  };
