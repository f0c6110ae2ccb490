// Styles of the settings' profile row and current-church row.
import { StyleSheet } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import type { Theme } from '@/app/design/theme/theme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';

/**
 * Holds the measures and colours shared by the two rows, built from the theme passed in. The
 * profile row's texts are white in every theme, while those of the church row follow the theme's
 * text colours.
 */
export const avatarSize = 50;

/**
 * Doesn't depend on the theme, so it is worked out once when the module loads.
 */
const regular = getFontStyleForWeight(Fonts.weight.regular);

/**
 * The two rows match in height: an avatar of 50 with a padding of 15 above and below makes 80, the
 * `minHeight` of the church row. Change these together.
 */
export const profileHeaderStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    container: { flex: 1, backgroundColor: background.card },
    header: { flexDirection: 'row', alignItems: 'center', paddingVertical: 15, paddingLeft: 20 },
    headerText: { flex: 1, marginLeft: 15 },
    editIcon: { marginRight: 15, color: Colors.WHITE },
    headerTitle: { fontSize: Fonts.size.large, color: Colors.WHITE },
    headerSubTitle: { color: Colors.WHITE },
    connectedTenantContainer: { flexDirection: 'row', alignItems: 'center', minHeight: 80, paddingRight: 10 },
    connectedTenantLogo: { width: 50, height: 50, marginRight: 15 },
    plainTenantLogo: { width: 50, height: 50 },
    connectedTenantName: { ...regular, fontSize: Fonts.size.large, color: roleOr(text.primary, undefined) },
    connectedTenantDescription: {
      ...regular,
      fontSize: Fonts.size.small,
      color: text.secondary,
    },
    connectedTenantDetails: { flex: 1 },
    signInAction: { marginTop: 35, marginHorizontal: 20 },
  });
