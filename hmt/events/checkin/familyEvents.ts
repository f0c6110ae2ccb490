// Selectors for the events that a family can be checked in to, and for its check-ins. The family includes other people
// whom its members may check in.
import { createSelector } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import type { CheckinIndividualEvent } from '@/hmt/core/apiTypes/checkinRecords';
import { IndividualFamilyPosition } from '@/hmt/core/apiTypes/individuals';
import { ApiStatus, type ModuleMeta } from '@/hmt/core/entities/status';
import { currentUserFamilyMembersSelector, currentUserFamilySelector } from '@/hmt/core/records/currentUser';
import type { ModuleState } from '@/hmt/core/store/state';
import { isFailure, isLoading } from '@/hmt/kit/gate/apiStatus';
import { memoizeByKey } from '@/lib/memoizeByKey';
import { type CheckinFilter, checkinIndividualEventModule, hasCheckin } from './checkinIndividualEventModule';
import { checkinSelectedEventsSelectors } from './selectedEvents';

type Select<Value> = (state: ModuleState) => Value;
type Choices = readonly CheckinIndividualEvent[];

const { getList, getCheckedInEvents } = checkinIndividualEventModule;

const getPeople = currentUserFamilyMembersSelector(true);

// Requests are stored by their URL, which has the person's id and no other parameter.
const choicesOf = (id: number) => getList.itemsSelector({ id });
const arrivalsOf = (id: number) => getCheckedInEvents.itemsSelector({ id });

/** Returns the previous array while its entries are equal, so that components don't re-render. */
function keepEqualList<Entry>(select: Select<Entry[]>): Select<Entry[]> {
  let last: Entry[] = [];
  return state => {
    const next = select(state);
    if (!shallowEqual(last, next)) last = next;
    return last;
  };
}

export const familyCheckedInEventsSelector = keepEqualList(state =>
  getPeople(state).flatMap(({ id }) => arrivalsOf(id)(state)),
);

/** `includeInstant` adds the instant check-ins, which need no stop at a check-in station. */
export const familyPrecheckedEventsSelector = memoizeByKey((includeInstant: boolean) =>
  keepEqualList(state =>
    getPeople(state).flatMap(({ id }) =>
      choicesOf(id)(state).filter(choice => hasCheckin(choice, 'prechecked', includeInstant)),
    ),
  ),
);

export const familyHasCheckinsSelector: Select<boolean> = state =>
  getPeople(state).some(({ id }) => arrivalsOf(id)(state).length > 0);

export const familyHasPrechecksSelector: Select<boolean> = state =>
  familyPrecheckedEventsSelector(false)(state).length > 0;

const childOrOther: readonly unknown[] = [IndividualFamilyPosition.Child, IndividualFamilyPosition.Other];

/** If so, the user is asked which adults get text messages about them. */
export const isChildOrOtherCheckedInSelector: Select<boolean> = state =>
  getPeople(state).some(
    ({ id, familyPosition }) =>
      childOrOther.includes(familyPosition) &&
      Object.keys(checkinSelectedEventsSelectors.getSelectedEvents(id)(state)).length > 0,
  );

const ofPerson = <Value>(pick: (choices: Choices) => Value) => {
  const select = memoizeByKey((filter: CheckinFilter) =>
    memoizeByKey((individualId: number) =>
      createSelector([choicesOf(individualId)], choices =>
        pick(choices.filter(choice => hasCheckin(choice, filter))),
      ),
    ),
  );
  return (individualId: number, filter: CheckinFilter = 'any') => select(filter)(individualId);
};

/** The events that the person is checked in to, or pre-checked, as the filter says. */
export const checkedInIndividualEventsSelector = ofPerson(choices => choices);

/** The start times of those events. */
export const checkedInIndividualEventTimesSelector = ofPerson(
  (choices): Record<string, true> => Object.fromEntries(choices.map(({ start }) => [start, true])),
);

/** The ids of everybody who can be checked in, in the server's order. */
export const familyIdsSelector = createSelector([currentUserFamilySelector], family => [
  ...new Set([...(family?.members ?? []), ...(family?.authorizedIndividuals ?? [])]),
]);

export const currentFamilyHasEventsSelector: Select<boolean> = state =>
  familyIdsSelector(state).some(id => choicesOf(id)(state).length > 0);

const someList =
  (test: (meta: ModuleMeta) => boolean): Select<boolean> =>
  state =>
    familyIdsSelector(state).some(id => test(getList.metaSelector({ id })(state)));

/** False for a reload, which keeps the events that are shown. */
export const isFirstLoad = ({ status, paging }: ModuleMeta): boolean =>
  isLoading(status) && paging.page === 0;

export const isAwaitingFamilyEventsSelector = someList(isFirstLoad);
export const isLoadingFamilyEventsSelector = someList(({ status }) => status === ApiStatus.Loading);
export const hasFailedFamilyEventsSelector = someList(({ status }) => isFailure(status));
