import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';

interface Props {
  picture: ReactNode;
  heading: string;
  text: string;
}

/** Shown in place of the categories while notifications aren't allowed. */
export function PushNotice({ picture, heading, text }: Props) {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.page}>
      {picture}
      <Text role="heading" aria-level={2} style={styles.heading}>
        {heading}
      </Text>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const createStyles = ({ themeColors: { text } }: Theme) =>
  StyleSheet.create({
    page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 30 },
    heading: {
      ...getFontStyleForWeight(Fonts.weight.medium),
      marginTop: 30,
      textAlign: 'center',
      fontSize: Fonts.size.larger,
      color: text.primary,
    },
    text: {
      maxWidth: 300,
      marginTop: 10,
      textAlign: 'center',
      fontSize: Fonts.size.normal,
      color: text.secondary,
    },
  });
