import { getDefaultStore } from '@/hmt/core/store/defaultStore';
import type { ModuleState } from '@/hmt/core/store/state';
import '@/hmt/stacks/slices';
import {
  type FamilyFilterState,
  familyFilterActions,
  familyFilterReducer,
  familyFilterSelectors,
  servingFamilySelectors,
} from './familyFilter';

const { getState } = getDefaultStore();

/** Person 5 is signed in, and has a family with 7 and 9. */
const stateWith = (familyFilter: FamilyFilterState, members = [5, 7, 9]): ModuleState => ({
  ...getState(),
  appConfig: { ...getState().appConfig, currentUserId: 5 },
  entities: { individuals: { 5: { id: 5, familyId: 1 } }, families: { 1: { id: 1, members } } },
  serving: { familyFilter },
});

test.each<[FamilyFilterState, number[], number[], boolean]>([
  [{}, [], [5, 7, 9], false],
  [{ 5: true, 7: false }, [5], [7, 9], false],
  [{ 5: true, 7: true }, [5, 7], [9], true],
  [{ 7: true }, [7], [5, 9], true],
])(
  'the filter %j selects %j, leaves out %j and shows whose each row is: %s',
  (filter, selected, excluded, has) => {
    const state = stateWith(filter);
    expect(familyFilterSelectors.getSelectedIds(state)).toEqual(selected);
    expect(servingFamilySelectors.getParams(state)).toEqual({
      familyId: 1,
      individualId: 5,
      excludedIndividualIds: excluded,
    });
    expect(familyFilterSelectors.hasFamilyFilter(state)).toBe(has);
  },
);

test('a toggled person is selected, and left out when toggled again', () => {
  const selected = familyFilterReducer({ 5: true }, familyFilterActions.toggleId(7));
  expect(selected).toEqual({ 5: true, 7: true });
  expect(familyFilterReducer(selected, familyFilterActions.toggleId(7))).toEqual({ 5: true, 7: false });
  expect(familyFilterReducer(selected, familyFilterActions.reset())).toEqual({});
});
