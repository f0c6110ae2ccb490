// Pages side by side, below a row of tabs that turns them.
import { Children, type ReactNode, useEffect, useState } from 'react';
import { Animated, type LayoutRectangle, ScrollView } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { useTheme } from '@/hmt/core/host/theme';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { AnimatedView, Box } from '@/hmt/kit/primitives/Box';
import { getHiddenProps } from '@/hmt/kit/primitives/hidden';
import { useLayout } from '@/lib/hooks/useLayout';
import { motion } from '@/platform/ui/animation/motion';

interface Props {
  /** One for each page. */
  children: ReactNode;
  renderTab(index: number, isActive: boolean): ReactNode;
  onChangeTab?: (index: number) => void;
  testID?: string;
  /** By default it is measured. */
  containerWidth?: number;
}

type TabLayouts = Readonly<Record<number, LayoutRectangle>>;

function useSpring(toValue: number, driver = motion): Animated.Value {
  const [value] = useState(() => new Animated.Value(toValue));
  useEffect(() => {
    Animated.spring(value, { toValue, bounciness: 0, ...driver }).start();
  }, [value, toValue, driver]);
  return value;
}

export function TabPager({ children, renderTab, onChangeTab, testID, containerWidth }: Props) {
  const { screen } = useTheme();
  const [layout, onLayout] = useLayout(false);
  const width = containerWidth ?? (layout.width || screen.width);
  const [tabRow, onTabRowLayout] = useLayout(false);
  const [selected, setSelected] = useState(0);
  const [tabLayouts, setTabLayouts] = useState<TabLayouts>({});
  const pages = Children.toArray(children);
  const page = useSpring(selected);

  function select(index: number) {
    setSelected(index);
    onChangeTab?.(index);
  }

  return (
    <Box flex onLayout={onLayout} testID={testID}>
      <Box backgroundColor={Color.cardBackground} borderBottom>
        <ScrollView horizontal scrollEnabled={tabRow.width > width} showsHorizontalScrollIndicator={false}>
          <Box
            // Another width moves the tabs, which a browser doesn't report.
            key={width}
            accessibilityRole="tablist"
            horizontal
            justifyContent="space-around"
            minWidth={width}
            onLayout={onTabRowLayout}
          >
            {pages.map((_, index) => (
              <PagerTab
                // biome-ignore lint/suspicious/noArrayIndexKey: each tab has its place.
                key={index}
                index={index}
                isActive={index === selected}
                onLayout={(tab, place) => setTabLayouts(last => ({ ...last, [tab]: place }))}
                onPress={select}
              >
                {renderTab(index, index === selected)}
              </PagerTab>
            ))}
            <TabIndicator selectedTabIndex={selected} tabLayout={tabLayouts} />
          </Box>
        </ScrollView>
      </Box>
      <Box flex style={{ overflow: 'hidden' }}>
        <AnimatedView
          flex
          horizontal
          style={{
            // By the page, so that it stays when the width changes.
            transform: [{ translateX: page.interpolate({ inputRange: [0, 1], outputRange: [0, -width] }) }],
          }}
          width={width * pages.length}
        >
          {pages.map((content, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: each page has its place.
            <Box key={index} width={width} {...getHiddenProps(index !== selected)}>
              {content}
            </Box>
          ))}
        </AnimatedView>
      </Box>
    </Box>
  );
}

interface PagerTabProps {
  index: number;
  isActive: boolean;
  onPress(index: number): void;
  onLayout(index: number, layout: LayoutRectangle): void;
  children: ReactNode;
}

const PagerTab = ({ index, isActive, onPress, onLayout, children }: PagerTabProps) => (
  <Touchable
    accessibilityRole="tab"
    aria-selected={isActive}
    onLayout={({ nativeEvent }) => onLayout(index, nativeEvent.layout)}
    onPress={() => onPress(index)}
  >
    {children}
  </Touchable>
);

interface TabIndicatorProps {
  selectedTabIndex: number;
  /** By index, as far as the tabs are measured. */
  tabLayout: TabLayouts;
}

/** The native driver can't move them. */
const inScript = { useNativeDriver: false };

/** The line below the selected tab. */
export function TabIndicator({ selectedTabIndex, tabLayout }: TabIndicatorProps) {
  const { x = 0, width = 0 } = tabLayout[selectedTabIndex] ?? {};
  const style = { left: useSpring(x, inScript), width: useSpring(width, inScript) };
  return (
    <AnimatedView backgroundColor={Color.primary} bottom={0} height={3} position="absolute" style={style} />
  );
}
