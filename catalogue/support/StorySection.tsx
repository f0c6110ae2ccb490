import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { useTheme } from '@/app/design/theme/useTheme';
import { Text } from '@/platform/ui/text';

interface Props {
  title?: string;
  children: ReactNode;
  usePadding?: boolean;
  /** As wide as its content. */
  inline?: boolean;
  list?: boolean;
}

/** One variant of a component, under its title. */
export function StorySection({ title, children, usePadding = true, inline = false, list = true }: Props) {
  const { text, background } = useTheme().themeColors;
  return (
    <View
      style={[styles.section, !inline && styles.wide, list && styles.listed, usePadding && styles.padded]}
    >
      {!!title && (
        <Text
          style={[
            styles.title,
            !usePadding && styles.indented,
            featureFlags.DARK_MODE() && { color: text.primary, backgroundColor: background.default },
          ]}
        >
          {title}
        </Text>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { maxWidth: '100%' },
  wide: { width: '100%' },
  listed: { paddingVertical: 20 },
  padded: { paddingHorizontal: 20 },
  title: { alignSelf: 'flex-start', marginBottom: 10 },
  indented: { marginLeft: 20 },
});
