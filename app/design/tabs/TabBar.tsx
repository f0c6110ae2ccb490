// A row of equally wide tabs inside a screen, with a line under the selected one.
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useTheme } from '@/app/design/theme/useTheme';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

interface TabRoute {
  key: string;
  title: string;
}

interface Props<Route extends TabRoute> {
  navigationState: { index: number; routes: readonly Route[] };
  /** Not called for the tab that is already selected. */
  onIndexChange(index: number): void;
  /** The color of the selected tab's title and line. */
  color: string;
  /** The least height; large text may need more. */
  height: number;
  /** How much shorter the line is than its tab, on each side. */
  indicatorInset?: number;
  /** Replaces the plain title. */
  renderLabel?(route: Route, isSelected: boolean): ReactNode;
  selectedTabRef?: Ref<ViewInstance>;
}

export function TabBar<Route extends TabRoute>({
  navigationState: { index, routes },
  onIndexChange,
  color,
  height,
  indicatorInset = 0,
  renderLabel,
  selectedTabRef,
}: Props<Route>) {
  const { background, text } = useTheme().themeColors;
  const idleColor = text.tertiary;
  const indicator = { left: indicatorInset, right: indicatorInset, backgroundColor: color };
  return (
    <View role="tablist" style={[styles.bar, { backgroundColor: background.card }]}>
      {routes.map((route, position) => {
        const isSelected = position === index;
        return (
          <TouchableOpacity
            key={route.key}
            ref={isSelected ? selectedTabRef : undefined}
            accessibilityRole="tab"
            aria-selected={isSelected}
            onPress={() => isSelected || onIndexChange(position)}
            style={[styles.tab, { minHeight: height }]}
          >
            {renderLabel ? (
              renderLabel(route, isSelected)
            ) : (
              <Text style={[styles.title, { color: isSelected ? color : idleColor }]}>{route.title}</Text>
            )}
            {isSelected && <View style={[styles.indicator, indicator]} />}
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: Fonts.size.smallest, fontWeight: Fonts.weight.bold, textAlign: 'center' },
  indicator: { position: 'absolute', bottom: 0, height: 2 },
});
