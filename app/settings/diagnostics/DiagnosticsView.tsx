/*
 * Shows the diagnostic facts as a scrolling list of touchable rows, with a bar of buttons below
 * it. It holds no state and formats nothing for the clipboard: a press hands the row, or the wish
 * to copy all, back to the caller. As long as there are no rows the bar is missing too, so nothing
 * empty can be copied.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import { FlatButton } from '@/app/design/buttons/FlatButton';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { useSafeArea } from '@/platform/ui/safeArea';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import type { DiagnosticsRow } from './diagnosticsFacts';

interface Props {
  /** Empty until they are read. */
  rows: DiagnosticsRow[];
  copyRow(row: DiagnosticsRow): void;
  copyAll(): void;
  /** Absent in production builds. */
  testerMenuSwitch?: { label: string; onPress(): void };
}

/**
 * The header serves as the React key, so no two rows may share one. The bar lies outside the
 * scroll view and stays in sight; its padding adds 5 to the safe area, so an inset of 34 gives 39.
 * The optional switch is spread into a button, so its fields must match that button's props.
 */
export function DiagnosticsView({ rows, copyRow, copyAll, testerMenuSwitch }: Props) {
  const styles = useThemedStyles(diagnosticsStyles);
  const { bottom } = useSafeArea();
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.rows}>
        {rows.map(row => (
          <TouchableOpacity
            key={row.header}
            accessibilityRole="button"
            onPress={() => copyRow(row)}
            style={styles.row}
          >
            <Text style={styles.header}>{row.header}</Text>
            <Text style={styles.text}>{row.text}</Text>
          </TouchableOpacity>
        ))}
      </ScrollView>
      {rows.length > 0 && (
        <View style={[styles.buttons, { paddingBottom: bottom + 5 }]}>
          {testerMenuSwitch && <FlatButton {...testerMenuSwitch} />}
          <FlatButton label="Copy Information" onPress={copyAll} />
        </View>
      )}
    </View>
  );
}

/**
 * The minimum height of 44 keeps a row easy to touch, though its two lines of text are in the
 * smallest size.
 */
export const diagnosticsStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: roleOr(background.default, Colors.WHITE) },
    rows: { paddingVertical: 10 },
    row: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 20, paddingVertical: 4 },
    header: { fontSize: Fonts.size.smallest, color: text.primary },
    text: { fontSize: Fonts.size.smallest, color: text.tertiary },
    buttons: {
      paddingTop: 5,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: background.separator,
    },
  });
