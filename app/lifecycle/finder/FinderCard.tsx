// The finder's card, which slides up after the splash. Its content avoids the safe area and the keyboard.
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { STANDARD_CURVE } from '@/app/design/sheets/standardCurve';
import { keyboard } from '@/platform/keyboard';
import { motion } from '@/platform/ui/animation/motion';
import { useSafeArea } from '@/platform/ui/safeArea';

interface Props {
  /** In its first render, and not later. */
  slidesIn: boolean;
  children: ReactNode;
}

const inset = 15;

function useKeyboardHeight() {
  const [height, setHeight] = useState(0);
  useEffect(() => keyboard.subscribe({ willShow: setHeight, willHide: () => setHeight(0) }), []);
  return height;
}

export function FinderCard({ slidesIn, children }: Props) {
  const { height } = useWindowDimensions();
  const area = useSafeArea();
  const keyboardHeight = useKeyboardHeight();
  const [offset] = useState(() => new Animated.Value(slidesIn ? height : 0));
  useEffect(() => {
    const slide = Animated.timing(offset, {
      toValue: 0,
      duration: 1200,
      easing: STANDARD_CURVE,
      ...motion,
    });
    slide.start();
    return () => slide.stop();
  }, [offset]);
  return (
    <Animated.View style={[styles.card, { transform: [{ translateY: offset }] }]}>
      <View
        style={[
          styles.content,
          {
            marginTop: area.top,
            marginLeft: area.left,
            marginRight: area.right,
            marginBottom: Math.max(area.bottom, keyboardHeight),
          },
        ]}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { position: 'absolute', top: inset, right: inset, bottom: inset, left: inset },
  /** The navigator has corners and a color of its own. */
  content: { flex: 1, borderRadius: 5, overflow: 'hidden' },
});
