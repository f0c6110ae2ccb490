// Pull to refresh in the browser, where React Native's control does nothing. The keyboard gets a button instead.
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import type { PullToRefreshComponent, PullToRefreshProps } from './types';
import { watchPull } from './watchPull.web';

/** Releasing the list this far down refreshes it, and it stays there meanwhile. */
const openHeight = 72;
/** The list follows the pointer at this rate. */
const resistance = 0.6;

export const PullToRefresh: PullToRefreshComponent = ({ children, style, ...control }) => {
  const { refreshing, onRefresh, title, color } = control;
  const list = useRef<ViewInstance>(null);
  const [pulled, setPulled] = useState<number>();
  const refresh = useStableCallback(() => refreshing || onRefresh());

  useEffect(() => {
    const element = list.current as unknown as HTMLElement;
    return watchPull(element, {
      isAtTop: () => (element.firstElementChild?.scrollTop ?? 0) <= 0,
      onMove: distance => setPulled(distance * resistance),
      onEnd(distance) {
        setPulled(undefined);
        if (distance * resistance >= openHeight) refresh();
      },
    });
  }, [refresh]);

  const offset = Math.max(pulled ?? 0, refreshing ? openHeight : 0);
  return (
    <View style={[style, styles.frame]}>
      <RefreshButton {...control} onRefresh={refresh} />
      {offset > 0 && (
        <View style={[styles.indicator, { height: offset, opacity: offset / openHeight }]}>
          <ActivityIndicator aria-label="Refreshing" color={color} />
          {!!title && <Text style={[styles.title, { color }]}>{title}</Text>}
        </View>
      )}
      <View
        ref={list}
        style={[
          styles.list,
          pulled === undefined ? settling : styles.pulling,
          { transform: [{ translateY: offset }] },
        ]}
      >
        {children}
      </View>
    </View>
  );
};

/** Invisible until it has the keyboard focus. */
function RefreshButton({ onRefresh, color, backgroundColor }: PullToRefreshProps) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={[styles.buttonPlace, !isFocused && styles.hidden]}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel="Refresh"
        onPress={onRefresh}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[styles.button, { backgroundColor, borderColor: color }]}
      >
        <Text style={{ color }}>Refresh</Text>
      </TouchableOpacity>
    </View>
  );
}

const settling = { transitionProperty: 'transform', transitionDuration: '200ms' } as ViewStyle;

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  list: { flex: 1 },
  pulling: { userSelect: 'none' } as ViewStyle,
  indicator: {
    position: 'absolute',
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    overflow: 'hidden',
  },
  title: { fontSize: 12 },
  buttonPlace: { position: 'absolute', top: 8, left: 8, zIndex: 1 },
  hidden: { opacity: 0, pointerEvents: 'none' },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 22,
    borderWidth: 1,
  },
});
