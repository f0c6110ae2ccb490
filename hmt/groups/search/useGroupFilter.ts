import { churchMetaSelectors } from '@/hmt/core/records/churchMeta';
import { useModuleSelector } from '@/hmt/core/store/context';
import { type GroupFilter, GroupFilterName, GroupFilterType } from '@/hmt/groups/model/groupFilters';
import { groupFiltersSelectors } from '@/hmt/groups/model/groupFiltersSlice';

export const useIndividualGroupFilter = (name: GroupFilterName): GroupFilter =>
  useModuleSelector(groupFiltersSelectors.getFilter(name));

export const useIndividualGroupFilterOptions = (name: GroupFilterName) =>
  useModuleSelector(groupFiltersSelectors.getFilterOptions(name));

export function useIndividualGroupFilterAndOptions(name: GroupFilterName) {
  const filter = useIndividualGroupFilter(name);
  const options = useIndividualGroupFilterOptions(name);
  return { filter, options, ids: filter.type === GroupFilterType.Array ? filter.values : none };
}

const none: number[] = [];

/** The filter of a list, with whether the user has anything to choose from. */
export function useArrayFilterChoice(name: GroupFilterName) {
  const { filter, options, ids } = useIndividualGroupFilterAndOptions(name);
  const isMultiCampus = useModuleSelector(churchMetaSelectors.isMultiCampus);
  return {
    isShown: options.length > 0 && (name !== GroupFilterName.CampusId || isMultiCampus),
    label: filter.label,
    count: ids.length,
    /** The label of the chosen option, if there is only one. */
    chosenLabel: options.find(({ id }) => String(id) === String(ids[0]))?.label ?? '',
  };
}
