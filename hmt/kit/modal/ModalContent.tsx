import { type ReactNode, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import { scrollToFocusedInput } from '@/platform/ui/keyboardAwareScroll';

/** Shrinks and scrolls when there isn't enough room, so that a modal's actions stay in reach. */
export function ModalContent({ children }: { children?: ReactNode }) {
  const scroll = useRef<ScrollViewInstance>(null);
  return (
    <ScrollView
      ref={scroll}
      alwaysBounceVertical={false}
      keyboardShouldPersistTaps="handled"
      // The keyboard has shrunk it after the input got the focus.
      onLayout={() => scroll.current && scrollToFocusedInput(scroll.current)}
      style={styles.content}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 0, flexShrink: 1 } });
