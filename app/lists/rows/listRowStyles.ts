// Shared by the frame of list rows and by all templates that fill it.
import { StyleSheet } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { roleOr } from '@/app/design/basics/roleOr';
import type { Theme } from '@/app/design/theme/theme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { photoRowStyles } from './photoRowStyles';
import { rowFrameStyles } from './rowFrameStyles';

const isRefreshed = featureFlags.APP_UI_REFRESH();

export const listRowStyles = (theme: Theme) => {
  const { text } = theme.themeColors;
  const primary = roleOr(text.primary, Colors.BLACK);
  const quiet = text.tertiary;
  return {
    ...rowFrameStyles(theme),
    ...photoRowStyles,
    ...StyleSheet.create({
      viewIcon: { width: 29, height: 29, marginRight: 10 },
      icon: {
        width: isRefreshed ? 32 : 29,
        height: isRefreshed ? 32 : 29,
        alignItems: 'center',
        justifyContent: 'center',
        marginLeft: isRefreshed ? 24 : 15,
      },
      iconRight: {
        marginLeft: 0,
        marginRight: 10,
        ...(isRefreshed && { marginRight: 20, alignItems: 'flex-end' }),
      },
      dot: { marginStart: 20 },
      dotLegacy: {
        position: 'absolute',
        width: 13,
        height: 13,
        alignItems: 'center',
        justifyContent: 'center',
        marginLeft: 5,
      },
      thumb: { justifyContent: 'center' },
      labelContainer: { width: 60, marginRight: 15 },
      label: { textAlign: 'center' },

      text: {
        flex: 1,
        alignSelf: 'stretch',
        justifyContent: 'center',
        marginHorizontal: isRefreshed ? 20 : 10,
        // Matters once large text outgrows the row.
        paddingVertical: 6,
      },
      // The row's edge would clip the caption.
      messageText: { marginLeft: 20, paddingVertical: 10 },
      title: {
        ...getFontStyleForWeight(Fonts.weight.bold),
        fontSize: Fonts.size.normal,
        color: primary,
      },
      titleWithNotification: { color: Colors.BLUE_GREY_DARK_300 },
      subtitleContainer: { flexDirection: 'row', marginTop: isRefreshed ? 0 : 5 },
      subtitle: { paddingRight: 15 },
      secondaryText: {
        color: quiet,
        fontSize: Fonts.size.small,
        ...(isRefreshed && { fontSize: Fonts.size.smallest, lineHeight: 20, letterSpacing: 0.25 }),
      },
      secondaryTextWithNotification: { color: Colors.GREY_DARK_100 },
      captionContainer: { flexDirection: 'row', marginTop: isRefreshed ? 8 : 12 },
      caption: { paddingRight: 15, marginBottom: -7 },
      captionNoShrink: { flexShrink: 0 },
      captionText: {
        fontSize: Fonts.size.smallest,
        color: quiet,
        textTransform: isRefreshed ? 'uppercase' : 'none',
      },
      captionTextWithNotification: { color: Colors.GREY_DARK_100 },

      eventText: { justifyContent: 'space-between', paddingVertical: 10 },
      eventTitle: {
        ...getFontStyleForWeight(Fonts.weight.light),
        fontSize: Fonts.size.larger,
        color: primary,
      },
      eventSubtitle: { fontSize: Fonts.size.small },
      dateBox: { justifyContent: 'center', paddingLeft: 10, paddingRight: 3 },
      locationContainer: { alignSelf: 'stretch', justifyContent: 'center' },
      locationText: { textAlign: 'right' },
    }),
  };
};
