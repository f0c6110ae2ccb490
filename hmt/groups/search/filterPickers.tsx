// The sheets in which a filter's options are chosen. Closing one searches anew.
import { type GroupFilterName, isFilterOn } from '@/hmt/groups/model/groupFilters';
import { groupFiltersActions } from '@/hmt/groups/model/groupFiltersSlice';
import type { PickerItem } from '@/hmt/kit/cells/PickerItemRow';
import type { OpenedModalProps } from '@/hmt/kit/modal/useModal';
import { PickerModal } from '@/hmt/kit/pickers/PickerModal';
import { useChangeGroupFilters } from './searchGroups';
import { useIndividualGroupFilter, useIndividualGroupFilterAndOptions } from './useGroupFilter';

interface Props extends OpenedModalProps {
  name: GroupFilterName;
}

export function GroupArrayFilterPicker({ name, ...modal }: Props) {
  const { filter, options, ids } = useIndividualGroupFilterAndOptions(name);
  const changeFilters = useChangeGroupFilters();
  return (
    <PickerModal
      {...modal}
      allowMultiple
      items={options as PickerItem<number>[]}
      label={filter.label}
      onChange={(values: number[]) =>
        changeFilters(groupFiltersActions.setArrayFilter({ filterName: name, values }))
      }
      value={ids}
    />
  );
}

const YES = 'yes';
const NO = 'no';
const yesAndNo = [
  { id: YES, label: 'Available' },
  { id: NO, label: 'Not Available' },
];

export function GroupBooleanFilterPicker({ name, ...modal }: Props) {
  const filter = useIndividualGroupFilter(name);
  const isSet = isFilterOn(filter);
  const changeFilters = useChangeGroupFilters();
  return (
    <PickerModal
      {...modal}
      items={yesAndNo}
      label={filter.label}
      onChange={(id: string) => {
        const value = id === YES ? true : undefined;
        changeFilters(groupFiltersActions.setBooleanFilter({ filterName: name, value }));
      }}
      value={isSet ? YES : NO}
    />
  );
}
