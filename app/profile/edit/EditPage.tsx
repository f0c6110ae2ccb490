// The scrolling page and the "Save" button that the editor's screens share.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { useTheme } from '@/app/design/theme/useTheme';
import { KeyboardAwareScroll } from '@/platform/ui/keyboardAwareScroll';
import { useSafeArea } from '@/platform/ui/safeArea';

export const pageMargin = 20;

export function EditPage({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const { background } = useTheme().themeColors;
  const { bottom, left, right } = useSafeArea();
  return (
    <KeyboardAwareScroll
      contentContainerStyle={[styles.content, { paddingBottom: pageMargin + bottom }, style]}
      style={{
        paddingLeft: left,
        paddingRight: right,
        backgroundColor: background.card,
      }}
    >
      {children}
    </KeyboardAwareScroll>
  );
}

interface SaveProps {
  isDirty: boolean;
  isLoading: boolean;
  onPress(): void;
}

export const SaveButton = ({ isDirty, isLoading, onPress }: SaveProps) => (
  <ActionButton
    backgroundColor={useTheme().themeColors.primary.background}
    disabled={!isDirty || isLoading}
    fullWidth
    label="Save"
    onPress={onPress}
    showIndicator={isLoading}
  />
);

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
