// An item of a public need, which a press selects.
import { memo, useRef } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { showSuccessNotification } from '@/hmt/core/store/notification';
import { needItemModule } from '@/hmt/groups/needs/needModules';
import { Cell } from '@/hmt/kit/cells/Cell';
import { StatusIcon } from '@/hmt/kit/controls/StatusIcon';
import { CalendarDateTile } from '@/hmt/kit/details/CalendarDateTile';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { SwipeableRow, type SwipeableRowHandle } from '@/hmt/kit/swipe/SwipeableRow';
import type { SwipeAction } from '@/hmt/kit/swipe/swipeAction';
import { TOAST_OFFSET } from './actionBarHeight';
import { selectedItemsActions, selectedItemsSelectors } from './publicNeedsState';
import { removeItemTexts } from './texts';
import { useConfirmationAlert } from './useConfirmationAlert';

export function usePublicNeedItemSwipeActions(itemId: number, isSelected: boolean) {
  const dispatch = useModuleDispatch();
  const swipeRef = useRef<SwipeableRowHandle>(null);
  const handleRemoval = () => dispatch(selectedItemsActions.set(itemId, false));
  const confirmRemoval = useConfirmationAlert(removeItemTexts, async () => {
    await swipeRef.current?.close();
    handleRemoval();
  });
  const swipeActions: SwipeAction[] = isSelected
    ? [{ text: 'Remove', type: 'red', onPress: confirmRemoval }]
    : [];
  return { handleRemoval, swipeActions, swipeRef };
}

export const PublicNeedItemCell = memo(function PublicNeedItemCell({ id }: { id: number }) {
  const item = useModuleSelector(needItemModule.entitySelector(id));
  const isSelected = useModuleSelector(selectedItemsSelectors.isSelected(id));
  const { handleRemoval, swipeActions, swipeRef } = usePublicNeedItemSwipeActions(id, isSelected);
  const dispatch = useModuleDispatch();
  if (!item) return null;

  const select = () => {
    if (isSelected) return;
    dispatch(selectedItemsActions.set(id, true));
    dispatch(showSuccessNotification, 'Added to Selected Items', {
      bottomOffset: TOAST_OFFSET,
      rightAction: { text: 'undo', onPress: handleRemoval },
    });
  };
  return (
    <SwipeableRow ref={swipeRef} rightActions={swipeActions}>
      <Cell
        activeOpacity={isSelected ? 1 : undefined}
        activeType="opacity"
        backgroundColor={Color.cardBackground}
        minHeight={80}
        onPress={select}
        rightContent={<CalendarDateTile date={item.date} rounded />}
        subtext={isSelected ? <Selected /> : <NotSelected />}
        text={item.name}
      />
    </SwipeableRow>
  );
});

const NotSelected = () => (
  <Box alignItems="center" horizontal style={{ gap: 4 }}>
    <IconButton diameter={16} fill={Color.primary} name="AddCircleFilled" />
    <KitText color={Color.primary} type="text10">
      Add This Item
    </KitText>
  </Box>
);

const Selected = () => (
  <Box alignItems="center" horizontal style={{ gap: 4 }}>
    <StatusIcon iconDiameter={10} name="Check" variant="greenDark" />
    <KitText color={Color.secondaryText} type="text10">
      Added!
    </KitText>
  </Box>
);
