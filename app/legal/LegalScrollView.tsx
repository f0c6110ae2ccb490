// The scrolling page of a legal or help document.
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { DeviceUtil } from '@/platform/device';

type Props = Pick<ScrollViewProps, 'contentInset' | 'children'>;

/** Keeps the end of a document clear of the bottom edge: by padding on Android, by an inset on iOS. */
const bottomSpace = 55;

export function LegalScrollView({ contentInset, children }: Props) {
  const styles = useThemedStyles(createStyles);
  return (
    <ScrollView
      style={styles.container}
      automaticallyAdjustContentInsets={false}
      contentContainerStyle={{ paddingBottom: DeviceUtil.os === 'android' ? bottomSpace : 0 }}
      contentInset={contentInset ?? (DeviceUtil.os === 'ios' ? { bottom: bottomSpace } : undefined)}
    >
      {children}
    </ScrollView>
  );
}

const createStyles = ({ themeColors }: Theme) =>
  StyleSheet.create({
    container: { flex: 1, padding: 20, backgroundColor: themeColors.background.card },
  });
