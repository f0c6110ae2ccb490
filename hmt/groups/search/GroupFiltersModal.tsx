// All filters of the group search, with the number of groups that they leave.
import { Color } from '@/hmt/core/host/colors';
import { useModuleSelector } from '@/hmt/core/store/context';
import { type GroupFilterName, GroupFilterType, isFilterOn } from '@/hmt/groups/model/groupFilters';
import { groupFiltersSelectors } from '@/hmt/groups/model/groupFiltersSlice';
import { individualGroupModule } from '@/hmt/groups/model/individualGroupModule';
import { Button } from '@/hmt/kit/buttons/Button';
import { useModalAction } from '@/hmt/kit/buttons/modalAction';
import { Cell } from '@/hmt/kit/cells/Cell';
import { Switch } from '@/hmt/kit/controls/Switch';
import { isLoading } from '@/hmt/kit/gate/apiStatus';
import { Modal } from '@/hmt/kit/modal/Modal';
import { type OpenedModalProps, useModal } from '@/hmt/kit/modal/useModal';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { ScreenScrollView } from '@/hmt/kit/primitives/ScreenScrollView';
import { GroupArrayFilterPicker } from './filterPickers';
import { useInitializeIndividualGroupFilters, useToggleGroupBooleanFilter } from './searchGroups';
import { useArrayFilterChoice, useIndividualGroupFilter } from './useGroupFilter';

interface Props {
  name: GroupFilterName;
}

const ROW_HEIGHT = 56;

export function GroupBooleanFilterCell({ name }: Props) {
  const filter = useIndividualGroupFilter(name);
  const toggle = useToggleGroupBooleanFilter(name);
  return (
    <>
      <Box alignItems="center" height={ROW_HEIGHT} horizontal paddingRight>
        {/* The switch is what keyboards and screen readers use. */}
        <Touchable
          activeType="opacity"
          aria-hidden
          flex
          focusable={false}
          height={ROW_HEIGHT}
          importantForAccessibility="no-hide-descendants"
          justifyContent="center"
          onPress={toggle}
          paddingLeft
        >
          <KitText type="text7">{filter.label}</KitText>
        </Touchable>
        <Switch accessibilityLabel={filter.label} on={isFilterOn(filter)} onChange={toggle} />
      </Box>
      <Divider isInset />
    </>
  );
}

/** Hidden while there is nothing to choose from. */
export function GroupArrayFilterCell({ name }: Props) {
  const { isShown, label, count, chosenLabel } = useArrayFilterChoice(name);
  const { render, open } = useModal(GroupArrayFilterPicker);
  if (!isShown) return null;
  const choices = ['Any', chosenLabel];
  return (
    <>
      <Cell
        height={ROW_HEIGHT}
        onPress={open}
        rightText={choices[count] ?? String(count)}
        rightTextColor={Color.secondaryText}
        rightTextType="text9"
        text={label}
      />
      <Divider isInset />
      {render({ name })}
    </>
  );
}

export function GroupFiltersModal({ isVisible, onClose }: OpenedModalProps) {
  const filters = useModuleSelector(groupFiltersSelectors.getFilters);
  const hasAnyFilter = useModuleSelector(groupFiltersSelectors.hasAnyFilter);
  const { status, paging } = useModuleSelector(individualGroupModule.search.metaSelector());
  const reset = useInitializeIndividualGroupFilters();
  const resetAction = useModalAction({ text: 'Reset', onPress: reset, disabled: !hasAnyFilter }, [
    reset,
    hasAnyFilter,
  ]);
  const isSearching = isLoading(status);
  return (
    <Modal
      backgroundColor={Color.background}
      isVisible={isVisible}
      onClose={onClose}
      primaryAction={resetAction}
      title="Group Filters"
      variant="fullScreen"
    >
      <ScreenScrollView flex>
        <Box backgroundColor={Color.cardBackground} borderVertical marginTop>
          {filters.map(({ name, type }) => {
            if (type === GroupFilterType.Array) return <GroupArrayFilterCell key={name} name={name} />;
            return type === GroupFilterType.Boolean && <GroupBooleanFilterCell key={name} name={name} />;
          })}
        </Box>
      </ScreenScrollView>
      <Box padding>
        <Button
          fullWidth
          isPending={isSearching}
          onPress={onClose}
          text={isSearching ? '...' : `View ${paging.total} Groups`}
        />
      </Box>
    </Modal>
  );
}
