// Styles of photo rows with an overlaid title.
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import { DeviceUtil } from '@/platform/device';

const isRefreshed = featureFlags.APP_UI_REFRESH();
/** An app without dark mode keeps the plain photo rows. */
export const isPhotoListRefreshed = featureFlags.DARK_MODE() && featureFlags.APP_UI_REFRESH_PHOTO_LIST();

function labelPlace(): ViewStyle {
  if (!isPhotoListRefreshed) return { bottom: 15, left: 15, right: 15 };
  return isRefreshed ? { bottom: 10, left: 20, right: 20 } : { bottom: 0, left: 15, right: 20 };
}

const title: TextStyle = isPhotoListRefreshed
  ? {
      ...getFontStyleForWeight(Fonts.weight.bold),
      flex: 1,
      fontSize: Fonts.size.normal,
      lineHeight: 19.09,
      paddingTop: DeviceUtil.os === 'ios' ? 48 : 0,
    }
  : { fontSize: Fonts.size.larger, padding: 0 };

export const photoRowStyles = StyleSheet.create({
  photoContainer: { flex: 1, flexDirection: 'row' },
  photoLabelContainer: { flex: 1, backgroundColor: Colors.TRANSPARENT },
  photoLabelContent: { position: 'absolute', ...labelPlace() },
  photoLabelTitle: { ...title, color: Colors.WHITE, textAlign: 'left' },
  photoLabelSubtitle: { padding: 0, fontSize: Fonts.size.normal, color: Colors.WHITE, textAlign: 'left' },
  photoLabelImageBackground: { flex: 1, justifyContent: 'flex-end', paddingBottom: 15 },
  rounderCorner: { borderRadius: Metrics.borderRadius, overflow: 'hidden' },
  photoTitleContainer: { flexDirection: 'row-reverse', alignItems: 'center' },
  photoRowIndicatorContainer: {
    justifyContent: 'center',
    overflow: 'hidden',
    ...(isRefreshed ? { marginRight: 0, alignSelf: 'flex-end' } : { marginRight: -36, alignSelf: 'stretch' }),
  },
  photoRowIndicator: { marginLeft: -24, marginBottom: -36, color: Colors.WHITE },
});
