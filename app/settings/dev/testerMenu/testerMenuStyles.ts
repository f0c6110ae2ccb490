/*
 * Builds the tester menu's style sheet from the theme, so that its backgrounds, texts and
 * separators follow light and dark mode. Components get the result through useThemedStyles and
 * combine entries where a state or a value adds to the basic look.
 */
import { StyleSheet } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { DeviceUtil } from '@/platform/device';

/**
 * Some entries depend on each other. The swatch is a touch area of 44 by 44 that centers a color
 * of 32, which leaves 6 on each side, and the radius of 16 is half of 32, which makes the color a
 * circle. The entry for changed rows holds nothing but a font style, so it can be laid over a
 * title without altering its size or color. The texts take the free width of a row, which pushes
 * the control to its end.
 */
export const testerMenuStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    menu: { flex: 1, backgroundColor: background.default },
    sections: { paddingHorizontal: DeviceUtil.os === 'ios' ? 20 : 16, paddingBottom: 24 },
    footer: {
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: background.separator,
      backgroundColor: background.card,
    },
    sectionTitle: {
      ...getFontStyleForWeight(Fonts.weight.bold),
      flexShrink: 1,
      paddingVertical: 12,
      fontSize: Fonts.size.large,
      color: text.primary,
    },
    sectionHeader: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52 },
    field: { gap: 4, minHeight: 52, paddingVertical: 6 },
    texts: { flex: 1 },
    title: { fontSize: Fonts.size.normal, color: text.primary },
    changed: getFontStyleForWeight(Fonts.weight.bold),
    subtitle: { fontSize: Fonts.size.smaller, color: text.tertiary },
    swatch: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    color: { width: 32, height: 32, borderWidth: 1, borderColor: Colors.GREY, borderRadius: 16 },
    switch: { minWidth: 52, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
    input: {
      minHeight: 44,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderColor: background.separator,
      borderRadius: 8,
      justifyContent: 'center',
      fontSize: Fonts.size.normal,
      color: text.primary,
      backgroundColor: background.card,
    },
    inputText: { fontSize: Fonts.size.normal, color: text.primary },
    placeholder: { color: text.placeholder },
    dialog: { gap: 16, padding: 20 },
  });
