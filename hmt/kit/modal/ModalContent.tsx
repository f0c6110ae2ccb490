import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

/** Shrinks and scrolls when there isn't enough room, so that a modal's actions stay in reach. */
export const ModalContent = ({ children }: { children?: ReactNode }) => (
  <ScrollView alwaysBounceVertical={false} keyboardShouldPersistTaps="handled" style={styles.content}>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({ content: { flexGrow: 0, flexShrink: 1 } });
