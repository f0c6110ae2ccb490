// The profile screen: a header and a tab bar above the body of the selected tab.
import { type ComponentProps, type ReactElement, useMemo, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ViewInstance } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { NoInternetConnectionBanner } from '@/app/design/alerts/NoInternetConnectionBanner';
import { throttleNavigate } from '@/app/design/buttons/throttleNavigate';
import { TabBar } from '@/app/design/tabs/TabBar';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { flexStyles } from '@/app/design/tokens/flexStyles';
import { MyList, type MyListProps } from '@/app/giving/bookmarks/MyList';
import { createSharedOffset, SharedOffsetContext } from '@/app/lists/sharedOffset';
import { MessageList, type MessageListProps } from '@/app/messages/inbox/MessageList';
import { ProfileTab } from '@/app/navigation/names';
import { ProfileTabbarHeight, type ProfileTabRoute } from '@/app/profile/names';
import { useMount } from '@/lib/hooks/useMount';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { moveFocusTo } from '@/platform/ui/focus';
import { MyGivingTab } from './MyGivingTab';
import { ProfileHeader, type ProfileHeaderProps } from './ProfileHeader';
import { ProfileTabItemLabel } from './ProfileTabItemLabel';
import type { MyGivingTabProps } from './useMyGiving';
import type { MyListTabProps } from './useMyList';

export interface ProfileScreenViewProps extends Omit<ProfileHeaderProps, 'onPress'> {
  tabNavigationState: { index: number; routes: readonly ProfileTabRoute[] };
  badgeCount: number;
  inbox: MessageListProps;
  myList: MyListTabProps;
  myGiving: MyGivingTabProps;
  /** How much of the top a transparent navigation header covers. */
  topInset?: number;
  onScroll?(offset: number): void;
  viewProfile(): void;
  onEditProfile(): void;
  handleTabIndexChange(index: number): void;
}

const headerPressWait = 3000;

export function ProfileScreenView({
  tabNavigationState,
  badgeCount,
  inbox,
  myList,
  myGiving,
  topInset = 0,
  onScroll,
  viewProfile,
  onEditProfile,
  handleTabIndexChange,
  ...profile
}: ProfileScreenViewProps) {
  const { signedIn, networkStatus, appPrimaryColor, onSignIn } = profile;
  const { index, routes } = tabNavigationState;
  const styles = useThemedStyles(createStyles);
  useMount(() => void viewProfile());

  const editProfile = useStableCallback(onEditProfile);
  const signIn = useStableCallback(onSignIn);
  const onHeaderPress = useMemo(
    () => (networkStatus ? throttleNavigate(signedIn ? editProfile : signIn, headerPressWait) : undefined),
    [networkStatus, signedIn, editProfile, signIn],
  );

  // The tab bar is part of the body's list, so a tab change remounts it and the pressed tab loses the focus.
  const shouldFocusTab = useRef(false);
  function selectTab(position: number) {
    shouldFocusTab.current = true;
    handleTabIndexChange(position);
  }
  function restoreFocus(tab: ViewInstance | null) {
    if (!tab || !shouldFocusTab.current) return;
    shouldFocusTab.current = false;
    moveFocusTo(tab);
  }

  const followScroll = useStableCallback((offset: number) => onScroll?.(offset));
  const [sharedOffset] = useState(() => createSharedOffset(followScroll));
  const header = (
    <>
      <View
        onLayout={({ nativeEvent }) =>
          sharedOffset.note({ heightAboveTabs: nativeEvent.layout.height - topInset })
        }
      >
        <ProfileHeader {...profile} onPress={onHeaderPress} />
      </View>
      {routes.length > 0 && (
        <View style={featureFlags.DARK_MODE() && styles.divider}>
          <TabBar
            navigationState={tabNavigationState}
            onIndexChange={selectTab}
            color={appPrimaryColor}
            height={ProfileTabbarHeight}
            selectedTabRef={restoreFocus}
            renderLabel={({ title, icon, showNotificationBadge }, current) => (
              <ProfileTabItemLabel
                {...{ title, icon, showNotificationBadge, current, appPrimaryColor, badgeCount }}
              />
            )}
          />
        </View>
      )}
    </>
  );

  return (
    <View
      testID="profileScreen"
      onLayout={({ nativeEvent }) => sharedOffset.note({ viewportHeight: nativeEvent.layout.height })}
      style={flexStyles.flex1}
    >
      <SharedOffsetContext value={sharedOffset}>
        <TabBody
          tab={routes[index]?.key}
          header={header}
          inbox={inbox}
          myList={{ ...myList, signedIn, appPrimaryColor }}
          myGiving={{ ...myGiving, signedIn, appPrimaryColor, offline: !networkStatus }}
          jumpToMyList={() => selectTab(routes.findIndex(({ key }) => key === ProfileTab.MY_LIST))}
        />
      </SharedOffsetContext>
      {!networkStatus && <NoInternetConnectionBanner top={topInset} />}
    </View>
  );
}

interface TabBodyProps {
  tab: ProfileTab | undefined;
  /** Each body scrolls it as its list's header: a list inside a scroll view would render all of its rows. */
  header: ReactElement;
  inbox: MessageListProps;
  myList: MyListProps;
  myGiving: ComponentProps<typeof MyGivingTab>['giving'];
  jumpToMyList(): void;
}

function TabBody({ tab, header, inbox, myList, myGiving, jumpToMyList }: TabBodyProps) {
  switch (tab) {
    case ProfileTab.NOTIFICATIONS:
      return (
        <MessageList
          {...inbox}
          header={header}
          bookmarkedCount={myList.bookmarks?.length}
          jumpToMyList={jumpToMyList}
        />
      );
    case ProfileTab.MY_LIST:
      return <MyList {...myList} header={header} />;
    case ProfileTab.MY_GIVING:
      return <MyGivingTab header={header} giving={myGiving} />;
    default:
      return <ScrollView>{header}</ScrollView>;
  }
}

const createStyles = ({ themeColors: { background } }: Theme) =>
  StyleSheet.create({
    divider: {
      borderTopWidth: featureFlags.APP_UI_REFRESH() ? 0.5 : 1,
      borderTopColor: background.separator,
    },
  });
