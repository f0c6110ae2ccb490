// A row's trailing accessory: a short text, and a chevron or a check mark.
import { View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { roleOr } from '@/app/design/basics/roleOr';
import { getPrimaryColor } from '@/app/design/church/colors';
import { AssetIcon } from '@/app/design/icons/AssetIcon';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import { RowChevron } from '@/app/design/lists/RowChevron';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { listRowStyles } from './listRowStyles';
import type { TemplateProps } from './rowProps';

const isRefreshed = featureFlags.APP_UI_REFRESH();

interface Look {
  /** Otherwise the row ends with a glyph. */
  hasChevron?: boolean;
}

export function RowEnd({ row, hasChevron }: Look & { row: TemplateProps }) {
  const { showLocation, tidbit, hideRowIndicator, route, showDot, settings } = row;
  const styles = useThemedStyles(listRowStyles);
  const { primary } = useTheme().themeColors;
  return (
    <>
      {showLocation && !!tidbit && (
        <View style={styles.locationContainer}>
          <Text numberOfLines={1} style={[styles.secondaryText, styles.locationText]}>
            {tidbit}
          </Text>
        </View>
      )}
      {!hideRowIndicator && <RowIndicator isUnread={showDot} hasChevron={hasChevron} />}
      {hideRowIndicator && route?.selected && (
        <View style={styles.checkContainer}>
          <Icon
            name="ui-tick"
            iconType={IconType.UI}
            size={Fonts.size.normal}
            style={[styles.check, { color: roleOr(primary.default, getPrimaryColor(settings)) }]}
          />
        </View>
      )}
    </>
  );
}

/** Marks a row that opens another screen. */
export function RowIndicator({ isUnread, hasChevron = isRefreshed }: Look & { isUnread?: boolean }) {
  const styles = useThemedStyles(listRowStyles);
  return hasChevron ? (
    <RowChevron
      color={isUnread ? Colors.BLUE_GREY_DARK_100 : undefined}
      containerStyle={styles.rowIndicatorContainer}
    />
  ) : (
    <View style={styles.rowIndicatorContainerLegacy}>
      <AssetIcon name="row-indicator" style={styles.rowIndicator} />
    </View>
  );
}
