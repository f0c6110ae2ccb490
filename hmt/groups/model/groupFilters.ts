// What groups are searched by: the filters, their slice, and the search document that they make.
import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ValueOf } from '@/hmt/core/apiTypes/enumeration';
import type { SearchConstraint, SearchGroup, SearchRequest } from '@/hmt/core/apiTypes/records';
import { buildSearchConstraint, buildSearchGroup } from '@/hmt/core/records/search';
import type { ModuleState } from '@/hmt/core/store/state';
import { memoizeByKey } from '@/lib/memoizeByKey';

/** The server's names of the fields. */
export const GroupFilterName = {
  SearchTerm: 'search_term',
  CampusId: 'campus_id',
  GroupType: 'group_type_id',
  AreaOfTown: 'area_id',
  DayOfWeek: 'meet_day_id',
  TimeOfDay: 'meet_time_id',
  CustomPulldownOne: 'custom_1',
  CustomPulldownTwo: 'custom_2',
  CustomPulldownThree: 'custom_3',
  Childcare: 'childcare',
  HasRoom: 'has_room',
} as const;
export type GroupFilterName = ValueOf<typeof GroupFilterName>;

export const GroupFilterType = { Text: 'text', Array: 'array', Boolean: 'boolean' } as const;
export type GroupFilterType = ValueOf<typeof GroupFilterType>;

interface CommonFields {
  name: GroupFilterName;
  label: string;
}

export interface TextGroupFilter extends CommonFields {
  type: typeof GroupFilterType.Text;
  value: string;
}

export interface ArrayGroupFilter extends CommonFields {
  type: typeof GroupFilterType.Array;
  /** The ids of the chosen options; none means any. */
  values: number[];
}

export interface BooleanGroupFilter extends CommonFields {
  type: typeof GroupFilterType.Boolean;
  value?: true;
}

export type GroupFilter = TextGroupFilter | ArrayGroupFilter | BooleanGroupFilter;

/** Whether a yes/no filter is on. */
export const isFilterOn = (filter: GroupFilter): boolean =>
  filter.type === GroupFilterType.Boolean && filter.value === true;

/** In the order in which they are shown. */
export type GroupFiltersState = GroupFilter[];

const list = (name: GroupFilterName, label = ''): ArrayGroupFilter => ({
  name,
  label,
  type: GroupFilterType.Array,
  values: [],
});
const yesNo = (name: GroupFilterName, label: string): BooleanGroupFilter => ({
  name,
  label,
  type: GroupFilterType.Boolean,
});

/** The custom fields have the labels that the church gave them. */
export const initialGroupFiltersState: GroupFiltersState = [
  { name: GroupFilterName.SearchTerm, label: 'Name', type: GroupFilterType.Text, value: '' },
  list(GroupFilterName.CampusId, 'Campus'),
  list(GroupFilterName.GroupType, 'Type of Group'),
  list(GroupFilterName.AreaOfTown, 'Area of Town'),
  list(GroupFilterName.DayOfWeek, 'Meeting Day'),
  list(GroupFilterName.TimeOfDay, 'Meeting Time'),
  list(GroupFilterName.CustomPulldownOne),
  list(GroupFilterName.CustomPulldownTwo),
  list(GroupFilterName.CustomPulldownThree),
  yesNo(GroupFilterName.Childcare, 'Childcare'),
  yesNo(GroupFilterName.HasRoom, 'Open Spots'),
];

type FilterOfType<Type extends GroupFilterType> = Extract<GroupFilter, { type: Type }>;

const find = <Type extends GroupFilterType>(filters: GroupFiltersState, name: GroupFilterName, type: Type) =>
  filters.find((filter): filter is FilterOfType<Type> => filter.name === name && filter.type === type)!;

type Change<Field extends string, Value> = PayloadAction<
  { filterName: GroupFilterName } & Record<Field, Value>
>;

export const createGroupFiltersSlice = (name: string) =>
  createSlice({
    name,
    initialState: initialGroupFiltersState,
    reducers: {
      setFilters: (_, { payload }: PayloadAction<GroupFiltersState>) => payload,
      setArrayFilter(filters, { payload }: Change<'values', number[]>) {
        find(filters, payload.filterName, GroupFilterType.Array).values = payload.values;
      },
      setBooleanFilter(filters, { payload }: Change<'value', true | undefined>) {
        find(filters, payload.filterName, GroupFilterType.Boolean).value = payload.value;
      },
      setTextFilter(filters, { payload }: Change<'value', string>) {
        find(filters, payload.filterName, GroupFilterType.Text).value = payload.value;
      },
    },
  });

/** 0 means no campus. */
export const getInitialGroupFilters = (campusId: number): GroupFiltersState =>
  campusId === 0
    ? initialGroupFiltersState
    : initialGroupFiltersState.map(filter =>
        filter.name === GroupFilterName.CampusId && filter.type === GroupFilterType.Array
          ? { ...filter, values: [campusId] }
          : filter,
      );

interface Sources {
  getState: (state: ModuleState) => GroupFiltersState;
  currentCampusIdSelector: (state: ModuleState) => number;
  customFieldLabelSelector: (name: GroupFilterName) => (state: ModuleState) => string;
}

const customNames = [
  GroupFilterName.CustomPulldownOne,
  GroupFilterName.CustomPulldownTwo,
  GroupFilterName.CustomPulldownThree,
] as const;

/** Text that differs when what is set does. */
const contentOf = (filter: GroupFilter) =>
  String(filter.type === GroupFilterType.Array ? filter.values : filter.value);

export function createGroupFilterSelectors({
  getState,
  currentCampusIdSelector,
  customFieldLabelSelector,
}: Sources) {
  const [one, two, three] = customNames;
  const getFilters = createSelector(
    [getState, customFieldLabelSelector(one), customFieldLabelSelector(two), customFieldLabelSelector(three)],
    (filters, ...labels) =>
      filters.map((filter): GroupFilter => {
        const customField = (customNames as readonly GroupFilterName[]).indexOf(filter.name);
        return customField < 0 ? filter : { ...filter, label: labels[customField]! };
      }),
  );
  return {
    getFilters,
    getFilter: memoizeByKey(
      (name: GroupFilterName) => (state: ModuleState) => getFilters(state).find(it => it.name === name)!,
    ),
    /** Whether anything but the search term differs from what a search starts with. */
    hasAnyFilter: createSelector([getState, currentCampusIdSelector], (filters, campusId) => {
      const initial = getInitialGroupFilters(campusId).map(contentOf);
      return filters.some(
        (filter, index) => filter.type !== GroupFilterType.Text && contentOf(filter) !== initial[index],
      );
    }),
  };
}

function toConstraint(filter: GroupFilter): SearchConstraint | [] {
  const { name } = filter;
  switch (filter.type) {
    case GroupFilterType.Array:
      return filter.values.length ? buildSearchConstraint(name, 'in', filter.values) : [];
    case GroupFilterType.Boolean:
      return filter.value ? buildSearchConstraint(name, 'is_set') : [];
    case GroupFilterType.Text:
      return filter.value ? buildSearchConstraint(name, 'contains_like', filter.value) : [];
  }
}

/** Groups have to match all filters that are set. */
export const buildGroupSearchDocument = (
  filters: readonly GroupFilter[],
): { filters: SearchGroup; configuration?: SearchRequest['configuration'] } => ({
  filters: buildSearchGroup(filters.flatMap(toConstraint), 'and'),
});
