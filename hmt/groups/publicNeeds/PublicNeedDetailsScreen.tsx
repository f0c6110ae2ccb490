// A public need for which the user has signed up. They can give its items back.
import { memo, useCallback } from 'react';
import type { PublicNeed } from '@/hmt/core/apiTypes/needRecords';
import { useScreenFocus } from '@/hmt/core/entities/screenFocus';
import { Color } from '@/hmt/core/host/colors';
import { useCurrentUser } from '@/hmt/core/records/currentUser';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleSelector } from '@/hmt/core/store/context';
import { needItemModule } from '@/hmt/groups/needs/needModules';
import { Cell } from '@/hmt/kit/cells/Cell';
import { StatusIcon } from '@/hmt/kit/controls/StatusIcon';
import { AddressCell } from '@/hmt/kit/details/AddressCell';
import { isEmptyAddress } from '@/hmt/kit/details/address';
import { CalendarDateTile } from '@/hmt/kit/details/CalendarDateTile';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { List } from '@/hmt/kit/lists/List';
import { useNavigationBack, useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { HtmlText } from '@/hmt/kit/people/HtmlText';
import { BasicIndividualAvatar } from '@/hmt/kit/people/IndividualAvatar';
import { IndividualCell } from '@/hmt/kit/people/IndividualCell';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { SwipeableRow } from '@/hmt/kit/swipe/SwipeableRow';
import { ActionBarType, useSetActionBarType } from './ActionBarContext';
import { individualPublicNeedModule, publicNeedModule } from './publicNeedModules';
import { unassignPublicNeedItem } from './publicNeedThunks';
import { useConfirmationAlert } from './useConfirmationAlert';

export function PublicNeedDetailsScreen() {
  useSetActionBarType(ActionBarType.hidden);
  const publicNeedId = useNavigationParam('publicNeedId', 0);
  const isIndividualPublicNeed = useNavigationParam('isIndividualPublicNeed', false);
  const module = isIndividualPublicNeed ? individualPublicNeedModule : publicNeedModule;
  const need = useModuleSelector(module.entitySelector(publicNeedId));
  const hasItems = Boolean(need?.items.length);
  const goBack = useNavigationBack();
  useScreenFocus(
    useCallback(() => {
      if (!hasItems) goBack();
    }, [hasItems, goBack]),
  );
  return (
    <>
      <ScreenHeader title={need?.name} />
      {need && (
        <List
          cellComponent={TakenNeedItemCell}
          items={need.items}
          renderHeader={<TakenNeedHeader need={need} />}
        />
      )}
    </>
  );
}

interface HeaderProps {
  need: Pick<PublicNeed, 'address' | 'description'> & { coordinator: number | null };
}

const TakenNeedHeader = ({ need: { description, coordinator, address } }: HeaderProps) => (
  <Box backgroundColor={Color.cardBackground} borderVertical marginBottom="lg">
    {Boolean(description) && (
      <>
        <Box padding style={{ gap: 8 }}>
          <Caption text="DESCRIPTION" />
          <HtmlText html={description} textType="text9" />
        </Box>
        <Divider isInset />
      </>
    )}
    <Box paddingHorizontal paddingTop>
      <Caption text="COORDINATED BY" />
    </Box>
    <IndividualCell id={coordinator} />
    {!isEmptyAddress(address) && (
      <>
        <Divider isInset />
        <AddressCell address={address} locationName={address?.name} />
      </>
    )}
  </Box>
);

const Caption = ({ text }: { text: string }) => (
  <KitText accessibilityRole="header" color={Color.secondaryText} type="alt2">
    {text}
  </KitText>
);

const removeTexts = {
  title: 'Remove Item?',
  message:
    "Are you sure you want to remove this item? We'll send a message to the coordinator letting them know you can't take this need.",
  confirmationText: 'Yes, Remove',
};

const TakenNeedItemCell = memo(function TakenNeedItemCell({ id }: { id: number }) {
  const item = useModuleSelector(needItemModule.entitySelector(id));
  const isIndividualPublicNeed = useNavigationParam('isIndividualPublicNeed', false);
  const user = useCurrentUser();
  const [unassign] = useSubmit(useBoundAction(unassignPublicNeedItem));
  const remove = useConfirmationAlert(removeTexts, () => unassign(id, isIndividualPublicNeed));
  if (!item || !user) return null;
  return (
    <SwipeableRow rightActions={[{ text: 'Remove', type: 'red', onPress: remove }]}>
      <Cell
        backgroundColor={Color.cardBackground}
        leftContent={
          <BasicIndividualAvatar
            badge={<StatusIcon iconDiameter={10} name="Check" variant="greenDark" />}
            individual={user}
          />
        }
        minHeight={80}
        rightContent={<CalendarDateTile date={item.date} rounded />}
        subtext={
          <KitText type="text10">
            <KitText color={Color.secondaryText} type="text10">
              Taken by{' '}
            </KitText>
            {user.name}
          </KitText>
        }
        text={item.name}
      />
    </SwipeableRow>
  );
});
