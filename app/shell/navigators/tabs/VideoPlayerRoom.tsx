// What the tabs do for the video player over them: they measure the tab-bar block, make room in it for the mini
// player, and go out of reach while the full player covers them.
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { supportedFeatures } from '@/app/core/config/capabilities';
import { Covered } from '@/app/design/basics/Covered';
import { flexStyles } from '@/app/design/tokens/flexStyles';
import { MiniPlayerSpacer } from '@/app/media/video/MiniPlayerSpacer';
import { CoverTabsContext, useTabHeight } from '@/app/media/video/tabHeight';

/** `children` are what lies over the tabs. */
export function VideoPlayerRoom({ tabs, children }: { tabs: ReactNode; children: ReactNode }) {
  const [isCovered, setIsCovered] = useState(false);
  return (
    <>
      <Covered isCovered={isCovered} style={flexStyles.flex1}>
        {tabs}
      </Covered>
      <CoverTabsContext value={setIsCovered}>{children}</CoverTabsContext>
    </>
  );
}

export function TabBarBlock({ children }: { children: ReactNode }) {
  const { setTabHeight } = useTabHeight();
  return (
    <View onLayout={({ nativeEvent }) => setTabHeight(nativeEvent.layout.height)} testID="tabBarBlock">
      {supportedFeatures.VIDEO_PLAYER() && <MiniPlayerSpacer />}
      {children}
    </View>
  );
}
