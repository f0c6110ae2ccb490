// The editor's two picture panels, under a tab bar. They can also be swiped.
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Covered } from '@/app/design/basics/Covered';
import { TabBar } from '@/app/design/tabs/TabBar';
import { ProfilePicturesTab, ProfilePicturesTabbarHeight } from '@/app/profile/names';
import { SnapStrip } from '@/platform/ui/snapStrip';
import { AvatarUploadPanel } from './AvatarUploadPanel';
import { WallpaperUploadPanel } from './WallpaperUploadPanel';

export interface PictureTabsProps {
  appPrimaryColor: string;
  avatar: string;
  wallpaper: string;
  networkStatus: boolean | undefined;
  tabNavigationState: { index: number; routes: { key: ProfilePicturesTab; title: string }[] };
  onChangeAvatarEditTab(index: number): void;
  uploadAvatar(): void;
  uploadWallpaper(): void;
}

export function PictureTabs({
  appPrimaryColor,
  avatar,
  wallpaper,
  networkStatus = false,
  tabNavigationState,
  onChangeAvatarEditTab,
  uploadAvatar,
  uploadWallpaper,
}: PictureTabsProps) {
  const [width, setWidth] = useState(useWindowDimensions().width);
  return (
    // A screen that is covered by another has no width in a browser.
    <View onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setWidth(layout.width)}>
      <TabBar
        color={appPrimaryColor}
        height={ProfilePicturesTabbarHeight}
        indicatorInset={10}
        navigationState={tabNavigationState}
        onIndexChange={onChangeAvatarEditTab}
      />
      <SnapStrip
        data={tabNavigationState.routes}
        leadingIndex={tabNavigationState.index}
        onMomentumScrollEnd={({ nativeEvent: { contentOffset } }) => {
          const index = Math.round(contentOffset.x / width);
          if (index !== tabNavigationState.index) onChangeAvatarEditTab(index);
        }}
        renderItem={({ item, index }) => (
          <Covered isCovered={index !== tabNavigationState.index} style={{ width }}>
            {item.key === ProfilePicturesTab.AVATAR ? (
              <AvatarUploadPanel
                appPrimaryColor={appPrimaryColor}
                imageUri={avatar}
                networkStatus={networkStatus}
                onPressCamera={uploadAvatar}
              />
            ) : (
              <WallpaperUploadPanel
                imageUri={wallpaper}
                networkStatus={networkStatus}
                onPressCamera={uploadWallpaper}
              />
            )}
          </Covered>
        )}
        snapInterval={width}
      />
    </View>
  );
}
