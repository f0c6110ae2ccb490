import { StyleSheet, View } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  title: string;
  doneText: string;
  onDone?: () => void;
  color?: string;
}

/** Leaves room for the button beside the title. */
const mostGrowth = 1.5;

export function SheetHeader({ title, doneText, onDone, color }: Props) {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.header}>
      <Text maxFontSizeMultiplier={mostGrowth} style={[styles.text, styles.title]}>
        {title}
      </Text>
      {onDone && (
        <TouchableOpacity accessibilityRole="button" hitSlop={verticalInset} onPress={onDone}>
          <Text maxFontSizeMultiplier={mostGrowth} style={[styles.text, { color }]}>
            {doneText}
          </Text>
        </TouchableOpacity>
      )}
    </View>
  );
}

const verticalInset = 15;

const createStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    header: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      gap: 20,
      paddingHorizontal: 20,
      paddingVertical: verticalInset,
      borderBottomWidth: 0.5,
      borderBottomColor: roleOr(background.separator, Colors.GREY_LIGHT_100),
    },
    text: { ...getFontStyleForWeight(Fonts.weight.bold), fontSize: Fonts.size.large },
    title: { flexShrink: 1, color: text.secondary },
  });
