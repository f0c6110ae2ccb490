import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import { Covered } from '@/app/design/basics/Covered';
import { flexStyles } from '@/app/design/tokens/flexStyles';
import { back } from '@/platform/back';
import { developer } from '@/platform/developer';
import { moveFocusTo } from '@/platform/ui/focus';
import { TesterMenu } from './TesterMenu';
import { useDrawer } from './useDrawer';

/** Wraps the app. The menu keeps what was edited in it while it is closed. */
export function TesterDrawer({ children }: { children: ReactNode }) {
  const { width } = useWindowDimensions();
  const { isOpen, isMoving, shownPart, panHandlers, slide } = useDrawer(width);
  const [wasOpened, setWasOpened] = useState(false);
  const menu = useRef<ViewInstance>(null);
  const isShown = isOpen || isMoving;
  if (isShown && !wasOpened) setWasOpened(true);

  useEffect(() => developer.onMenuRequest(() => slide(true)), [slide]);
  useEffect(() => {
    if (!isOpen) return;
    if (menu.current) moveFocusTo(menu.current);
    return back.subscribe(() => {
      slide(false);
      return true;
    });
  }, [isOpen, slide]);

  const translateX = shownPart.interpolate({ inputRange: [0, 1], outputRange: [width, 0] });
  return (
    <View {...panHandlers} style={flexStyles.flex1}>
      <Covered isCovered={isOpen} style={[flexStyles.flex1, isMoving && styles.untouchable]}>
        {children}
      </Covered>
      {wasOpened && (
        <Animated.View
          ref={menu}
          aria-label="Tester menu"
          aria-modal
          role="dialog"
          tabIndex={-1}
          onAccessibilityEscape={() => slide(false)}
          style={[
            styles.menu,
            !isShown && styles.hidden,
            isMoving && styles.untouchable,
            { transform: [{ translateX }] },
          ]}
        >
          <TesterMenu />
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  menu: StyleSheet.absoluteFill,
  hidden: { display: 'none' },
  // In a browser, the end of a mouse drag would otherwise also click what lies under it.
  untouchable: { pointerEvents: 'none' },
});
