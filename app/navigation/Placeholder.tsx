// Placeholder for content whose type no feature has registered a screen for.
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '@/app/design/icons/Icon';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';

interface Props {
  icon?: string | null;
  name?: string | null;
}

function PlaceholderNotice({ icon, name }: Props) {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.notice}>
      <View style={styles.disc}>
        <Icon name={icon || 'construction-sign'} size={36} style={styles.icon} />
      </View>
      {!!name && (
        <Text numberOfLines={3} style={styles.name}>
          {name}
        </Text>
      )}
      <Text style={styles.message}>This part isn't there yet.</Text>
    </View>
  );
}

/** A whole screen; `children` is what it can do already. */
export function Placeholder({ icon, name, children }: Props & { children?: ReactNode }) {
  const styles = useThemedStyles(createStyles);
  return (
    <ScrollView automaticallyAdjustKeyboardInsets style={styles.screen} contentContainerStyle={styles.page}>
      <PlaceholderNotice icon={icon} name={name} />
      {children}
    </ScrollView>
  );
}

const discSize = 76;

const createStyles = ({ themeColors: { background, primary, text } }: Theme) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: background.default },
    // Not in the middle: what arrives below it a moment later would push it up.
    page: { paddingTop: 96, paddingBottom: 24 },
    notice: { alignItems: 'center', gap: 6, paddingHorizontal: 24 },
    disc: {
      width: discSize,
      height: discSize,
      borderRadius: discSize / 2,
      marginBottom: 10,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: background.card,
    },
    icon: { color: primary.default },
    name: { fontSize: Fonts.size.largePlus, textAlign: 'center', color: text.primary },
    message: { fontSize: Fonts.size.standard, textAlign: 'center', color: text.secondary },
  });
