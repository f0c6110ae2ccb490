import { ScrollView, StyleSheet, View } from 'react-native';
import { getAccessibilityAttributes, touchSlop } from '@/app/design/basics/accessibility';
import { SwitchPicture } from '@/app/design/forms/SwitchPicture';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { RippleTouchable, TouchableOpacity } from '@/platform/ui/touch';

export interface VersionRow {
  label: string;
  value: string;
}

interface Props {
  /** The church's, for titles and the button. */
  color: string;
  keepAwake: boolean;
  /** Without it the phone has no such choice. */
  toggleKeepAwake?(): void;
  rows: VersionRow[];
  copyRow(row: VersionRow): void;
  copyAll(): void;
}

export function GeneralSettingsView({ color, keepAwake, toggleKeepAwake, rows, copyRow, copyAll }: Props) {
  const title = [styles.title, { color }];
  return (
    <ScrollView style={styles.screen}>
      {toggleKeepAwake && (
        <>
          <Text role="heading" style={title}>
            General
          </Text>
          <RippleTouchable
            {...getAccessibilityAttributes('Keep Awake', 'switch')}
            aria-checked={keepAwake}
            onPress={toggleKeepAwake}
            style={styles.row}
          >
            <Text style={styles.label}>Keep Awake</Text>
            <SwitchPicture isOn={keepAwake} color={color} />
          </RippleTouchable>
        </>
      )}
      <Text role="heading" style={title}>
        Information
      </Text>
      {rows.map((row, index) => (
        <View key={row.label}>
          {index > 0 && <View style={styles.separator} />}
          <RippleTouchable accessibilityRole="button" onPress={() => copyRow(row)} style={styles.row}>
            <Text style={styles.label}>{row.label}</Text>
            <Text style={styles.value}>{row.value}</Text>
          </RippleTouchable>
        </View>
      ))}
      <TouchableOpacity
        accessibilityRole="button"
        hitSlop={touchSlop(100, 36)}
        onPress={copyAll}
        style={[styles.copy, { backgroundColor: color }]}
      >
        <Text style={styles.copyText}>COPY</Text>
      </TouchableOpacity>
    </ScrollView>
  );
}

// The same colors in dark mode.
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  title: {
    paddingHorizontal: 20,
    paddingTop: 20,
    paddingBottom: 8,
    fontSize: Fonts.size.small,
    fontWeight: Fonts.weight.bold,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: 20,
  },
  label: { fontSize: Fonts.size.normal, color: Colors.GREY_DARK_300 },
  value: { flexShrink: 1, fontSize: Fonts.size.normal, color: Colors.GREY_DARK_200 },
  separator: {
    height: StyleSheet.hairlineWidth,
    marginLeft: 20,
    backgroundColor: Colors.GREY_LIGHT_200,
  },
  copy: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    width: 100,
    height: 36,
    marginVertical: 25,
    borderRadius: 2,
    boxShadow: `0px 2px 4px ${Colors.BLACK_ALPHA_30}`,
  },
  copyText: { fontSize: Fonts.size.small, fontWeight: Fonts.weight.semibold, color: Colors.WHITE },
});
