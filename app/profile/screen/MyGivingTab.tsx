// The body of the profile's MY GIVING tab.
import { NavigationContext } from '@react-navigation/native';
import { type ReactElement, useContext, useEffect } from 'react';
import { useCue } from '@/app/design/cues/useCue';
import { useBottomInset } from '@/app/design/lists/bottomInset';
import { MyGiving, type MyGivingProps } from '@/app/giving/overview/MyGiving';
import { MyGivingOverviewTooltip } from '@/app/giving/overview/MyGivingOverview';
import { ListScrollView } from '@/app/lists/sharedOffset';

interface Props {
  header: ReactElement;
  giving: Omit<MyGivingProps, 'showCue' | 'cueAnchorRef'>;
}

export function MyGivingTab({ header, giving }: Props) {
  const { cueAnchorRef, showCue, hideCue, isCueVisible } = useCue();
  const navigation = useContext(NavigationContext);
  // In a browser, the tooltip is in front of all screens.
  useEffect(() => navigation?.addListener('blur', hideCue), [navigation, hideCue]);
  return (
    <>
      <ListScrollView
        contentContainerStyle={{ paddingBottom: useBottomInset() }}
        scrollEventThrottle={16}
        onTouchStart={hideCue}
        // Browsers report no touch for a mouse.
        onScroll={hideCue}
      >
        {header}
        <MyGiving {...giving} showCue={showCue} cueAnchorRef={cueAnchorRef} />
      </ListScrollView>
      <MyGivingOverviewTooltip cueAnchorRef={cueAnchorRef} isCueVisible={isCueVisible} onPress={hideCue} />
    </>
  );
}
