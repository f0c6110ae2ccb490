import { StyleSheet, View } from 'react-native';
import { Text } from '../../../platform/text';
import { TouchableOpacity } from '../../../platform/touch';
import { getAccessibilityAttributes } from '../../design/basics/accessibility';
import type { Theme } from '../../design/theme/theme';
import { useThemedStyles } from '../../design/theme/useTheme';
import { Colors } from '../../design/tokens/colors';
import { Fonts } from '../../design/tokens/fonts';

interface Props<Choice> {
  title: string;
  choices: readonly Choice[];
  chosen: Choice;
  perLine: number;
  nameOf?(choice: Choice): string;
  onChoose(choice: Choice): void;
}

/** One of a few, all in sight. */
export function Choices<Choice extends string | number>({
  title,
  choices,
  chosen,
  perLine,
  nameOf = String,
  onChoose,
}: Props<Choice>) {
  const styles = useThemedStyles(createStyles);
  return (
    <View role="radiogroup" aria-label={title} style={styles.group}>
      {choices.map(choice => {
        const isChosen = choice === chosen;
        return (
          <TouchableOpacity
            key={choice}
            {...getAccessibilityAttributes(nameOf(choice), 'radio')}
            aria-checked={isChosen}
            onPress={() => onChoose(choice)}
            style={[styles.choice, { flexBasis: `${80 / perLine}%` }, isChosen && styles.chosen]}
          >
            <Text style={[styles.name, isChosen && styles.chosenName]}>{nameOf(choice)}</Text>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

const createStyles = ({ themeColors: { background, primary, text } }: Theme) =>
  StyleSheet.create({
    group: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      gap: 4,
      padding: 4,
      borderRadius: 12,
      backgroundColor: background.default,
    },
    choice: {
      flexGrow: 1,
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 4,
      borderRadius: 9,
    },
    chosen: { backgroundColor: primary.background },
    name: { fontSize: Fonts.size.normal, fontWeight: Fonts.weight.semibold, color: text.primary },
    chosenName: { color: Colors.WHITE },
  });
