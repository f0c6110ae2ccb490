// The items that somebody is about to sign up for.
import { memo } from 'react';
import { useScreenFocus } from '@/hmt/core/entities/screenFocus';
import { Color } from '@/hmt/core/host/colors';
import { useModuleDispatch, useModuleSelector, useModuleStore } from '@/hmt/core/store/context';
import { needItemModule } from '@/hmt/groups/needs/needModules';
import { Cell } from '@/hmt/kit/cells/Cell';
import { CalendarDateTile } from '@/hmt/kit/details/CalendarDateTile';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { List } from '@/hmt/kit/lists/List';
import { useNavigation } from '@/hmt/kit/navigation/hooks';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { ActionBarType, useSetActionBarType } from './ActionBarContext';
import { publicNeedModule } from './publicNeedModules';
import { selectedItemsActions, selectedItemsSelectors } from './publicNeedsState';
import { PublicNeedRoute } from './routes';
import { getSelectedText, removeItemTexts } from './texts';
import { useConfirmationAlert } from './useConfirmationAlert';
import { usePublicNeedsHome } from './usePublicNeedsHome';

export function ReviewSelectedItemsScreen() {
  useSetActionBarType(ActionBarType.signup);
  const itemIds = useModuleSelector(selectedItemsSelectors.sortedNeedSelectedItemsIds);
  const goHome = usePublicNeedsHome();
  const navigation = useNavigation();
  // The sign-up may have ended while the user was in another tab, where its toast isn't seen.
  useScreenFocus(
    useStableCallback(() => {
      if (itemIds.length === 0) navigation.navigate(PublicNeedRoute.PublicNeedSuccess);
    }),
  );
  return (
    <>
      <ScreenHeader onBack={goHome} title="Review Selected Items" />
      <List
        cellComponent={ReviewNeedItemCell}
        items={itemIds}
        renderHeader={
          <KitText
            accessibilityRole="header"
            color={Color.secondaryText}
            paddingBottom={12}
            paddingHorizontal
            type="alt2"
          >
            {getSelectedText(itemIds.length)}
          </KitText>
        }
      />
    </>
  );
}

function useUnselectPublicNeedItem(itemId: number) {
  const dispatch = useModuleDispatch();
  const store = useModuleStore();
  const goHome = usePublicNeedsHome();
  return useConfirmationAlert(removeItemTexts, () => {
    dispatch(selectedItemsActions.set(itemId, false));
    if (selectedItemsSelectors.selectedIds(store.getState()).length === 0) goHome();
  });
}

const ReviewNeedItemCell = memo(function ReviewNeedItemCell({ id }: { id: number }) {
  const item = useModuleSelector(needItemModule.entitySelector(id));
  const need = useModuleSelector(publicNeedModule.entitySelector(item?.needId));
  const remove = useUnselectPublicNeedItem(id);
  if (!item) return null;
  return (
    <Cell
      backgroundColor={Color.cardBackground}
      rightContent={<CalendarDateTile date={item.date} rounded />}
      subtext={
        <Touchable
          accessibilityLabel={`Remove ${item.name}`}
          activeType="opacity"
          alignSelf="flex-start"
          onPress={() => void remove()}
        >
          <KitText color={Color.errorText} type="text10">
            Remove
          </KitText>
        </Touchable>
      }
      supertext={need?.name}
      text={item.name}
    />
  );
});
