// One public need, whose items can be selected for signing up.
import { publicNeedsAnalytics } from '@/hmt/core/analytics';
import type { PublicNeed } from '@/hmt/core/apiTypes/needRecords';
import { useScreenBlur } from '@/hmt/core/entities/screenFocus';
import { Color } from '@/hmt/core/host/colors';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleSelector } from '@/hmt/core/store/context';
import { notificationActions } from '@/hmt/core/store/notification';
import { AddressCell } from '@/hmt/kit/details/AddressCell';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { List } from '@/hmt/kit/lists/List';
import { useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { HtmlText } from '@/hmt/kit/people/HtmlText';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { anyHaveValues } from '@/lib/anyHaveValues';
import { PublicNeedItemCell } from './PublicNeedItemCell';
import { publicNeedModule } from './publicNeedModules';

export function PublicNeedScreen() {
  const publicNeedId = useNavigationParam('publicNeedId', 0);
  const need = useModuleSelector(publicNeedModule.entitySelector(publicNeedId));
  // Its "undo" belongs to this screen.
  useScreenBlur(useBoundAction(notificationActions.dismiss));
  return (
    <>
      <ScreenHeader title={need?.name} />
      {need && (
        <List
          cellComponent={PublicNeedItemCell}
          items={need.items}
          renderHeader={<PublicNeedHeader publicNeed={need} />}
        />
      )}
    </>
  );
}

interface HeaderProps {
  publicNeed: Pick<PublicNeed, 'address' | 'description' | 'id' | 'itemsTaken' | 'totalItems'>;
}

function PublicNeedHeader({ publicNeed }: HeaderProps) {
  const { id, description, address, totalItems, itemsTaken } = publicNeed;
  const hasAddress = anyHaveValues(address, address?.name);
  const hasDescription = Boolean(description);
  return (
    <>
      {(hasDescription || hasAddress) && (
        <Box backgroundColor={Color.cardBackground} borderVertical>
          {hasDescription && (
            <Box padding style={{ gap: 4 }}>
              <KitText accessibilityRole="header" type="alt2">
                Description
              </KitText>
              <HtmlText html={description} textType="text9" />
            </Box>
          )}
          {hasDescription && hasAddress && <Divider isInset />}
          {hasAddress && (
            <AddressCell
              address={address}
              analyticsEntityId={id}
              analyticsID={publicNeedsAnalytics.prefix('PublicNeedViewed')}
              locationName={address?.name}
            />
          )}
        </Box>
      )}
      <KitText
        accessibilityRole="header"
        color={Color.secondaryText}
        paddingBottom={12}
        paddingHorizontal
        paddingTop="lg"
        type="alt2"
      >
        {totalItems - itemsTaken} ITEMS AVAILABLE
      </KitText>
    </>
  );
}
