// Rows that are a photo, with or without their title on it.
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { AssetIcon } from '@/app/design/icons/AssetIcon';
import { RowChevron } from '@/app/design/lists/RowChevron';
import { TouchableOpacity } from '@/app/design/lists/touchables';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getCustomFontStyle } from '@/app/design/tokens/fontStyles';
import { Metrics } from '@/app/design/tokens/metrics';
import { getShadow } from '@/app/design/tokens/shadows';
import * as Images from '@/app/images/images';
import { CachedPicture } from '@/platform/ui/picture';
import { Text } from '@/platform/ui/text';
import { listRowStyles } from './listRowStyles';
import { isPhotoListRefreshed } from './photoRowStyles';
import { RowPicture } from './RowPicture';
import type { TemplateProps } from './rowProps';

const isRefreshed = featureFlags.APP_UI_REFRESH();

const { lg, xl } = Metrics.listItemRowHeight;

/** The width that `lg` was designed for. */
const designWidth = 320;

function PhotoListItemBase({ label, ...row }: TemplateProps & { label: boolean }) {
  const styles = useThemedStyles(listRowStyles);
  const { isDarkMode } = useTheme();
  const { viewWidth = Metrics.fullWidth, route, rowId } = row;
  const frame = isPhotoListRefreshed
    ? [card.frame, getShadow(isDarkMode), { height: xl }]
    : { width: viewWidth, height: Math.floor((viewWidth * lg) / designWidth) };
  return (
    <TouchableOpacity
      accessibilityLabel={row.accessibilityLabel ?? (label ? undefined : (row.name ?? undefined))}
      accessibilityRole="button"
      onPress={() => row.onRowPress?.(route, rowId)}
      style={frame}
      testID={row.testID}
    >
      <View style={[StyleSheet.absoluteFill, isPhotoListRefreshed && styles.rounderCorner]}>
        <RowPicture row={row} format="nat" placeholder={Images.placeholder_nat} style={card.photo} />
        {label && <Label {...row} />}
      </View>
    </TouchableOpacity>
  );
}

function Label({ name, subtitle, settings }: TemplateProps) {
  const styles = useThemedStyles(listRowStyles);
  const font = getCustomFontStyle(settings);
  return (
    <View style={StyleSheet.absoluteFill}>
      <CachedPicture source={Images.photo_overlay} resizeMode="stretch" style={StyleSheet.absoluteFill} />
      <View style={[styles.photoLabelContent, isPhotoListRefreshed && styles.photoTitleContainer]}>
        {isPhotoListRefreshed && (
          <View style={styles.photoRowIndicatorContainer}>
            {isRefreshed ? (
              <RowChevron size={22} color={Colors.WHITE} />
            ) : (
              <AssetIcon name="row-indicator" size={64} style={styles.photoRowIndicator} />
            )}
          </View>
        )}
        <Text numberOfLines={1} style={[styles.photoLabelTitle, font]}>
          {name}
        </Text>
        {!isPhotoListRefreshed && !!subtitle && (
          <Text numberOfLines={2} style={[styles.photoLabelSubtitle, font]}>
            {subtitle}
          </Text>
        )}
      </View>
    </View>
  );
}

export const PhotoListItem = (row: TemplateProps) => <PhotoListItemBase {...row} label={false} />;

export const PhotoLabelListItem = (row: TemplateProps) => <PhotoListItemBase {...row} label />;

const card = StyleSheet.create({
  frame: {
    marginHorizontal: Metrics.cardHorizontalSpacing,
    marginVertical: Metrics.cardVerticalSpacing,
    borderRadius: Metrics.borderRadius,
  },
  photo: { width: '100%', height: '100%' },
});
