// Styles shared by the three sign-in steps.
import { StyleSheet } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';

/**
 * The theme is an argument, so each call builds a new sheet for the colours it is given, and a
 * change of theme needs another call. In `title` the font style is spread first, so the keys after
 * it win over any of the same name. `content` fills a narrow screen and stops at 480: on a screen
 * 800 wide it leaves 160 free on either side. The banner has a `minHeight`, not a height, so that
 * it can grow with larger text, and its colours ignore the theme.
 */
export const signInFormStyles = ({ isDarkMode, themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: background.card },
    content: { alignSelf: 'center', width: '100%', maxWidth: 480, padding: 20 },
    picture: { alignSelf: 'center', marginTop: 10 },
    title: {
      ...getFontStyleForWeight(Fonts.weight.semibold),
      marginTop: 20,
      fontSize: Fonts.size.larger,
      textAlign: 'center',
      color: text.primary,
    },
    paragraph: {
      marginTop: 10,
      fontSize: Fonts.size.normal,
      textAlign: 'center',
      color: text.secondary,
    },
    highlight: { color: isDarkMode ? Colors.WHITE : Colors.BLACK },
    fields: { marginTop: 30 },
    agreement: { marginTop: 30, fontSize: Fonts.size.small },
    error: { marginTop: 15, fontSize: Fonts.size.small, color: text.error },
    // In large text the links wrap, and the gap keeps their touch areas apart.
    footer: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      gap: 24,
      marginTop: 30,
    },
    offlineBanner: {
      minHeight: 45,
      justifyContent: 'center',
      paddingHorizontal: 20,
      paddingVertical: 4,
      backgroundColor: Colors.GREY_DARK_200,
    },
    offlineText: { fontSize: Fonts.size.small, textAlign: 'center', color: Colors.WHITE },
  });
