import { StyleSheet, View } from 'react-native';
import { Text } from '../../../platform/text';
import { TouchableOpacity } from '../../../platform/touch';
import { roleOr } from '../basics/roleOr';
import type { Theme } from '../theme/theme';
import { useThemedStyles } from '../theme/useTheme';
import { Colors } from '../tokens/colors';
import { getFontStyleForWeight } from '../tokens/fontStyles';
import { Fonts } from '../tokens/fonts';

interface Props {
  title: string;
  doneText: string;
  onDone?: () => void;
  color?: string;
}

export function SheetHeader({ title, doneText, onDone, color }: Props) {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.header}>
      <Text style={[styles.text, styles.title]}>{title}</Text>
      {onDone && (
        <TouchableOpacity accessibilityRole="button" hitSlop={verticalInset} onPress={onDone}>
          <Text style={[styles.text, { color }]}>{doneText}</Text>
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
    title: { flexShrink: 1, color: roleOr(text.secondary, Colors.GREY_DARK_200) },
  });
