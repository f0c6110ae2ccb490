// The right edge of a row: a short text, and a sign that there is more behind the row or that it is selected.
import { View } from 'react-native';
import { Text } from '../../../platform/text';
import { roleOr } from '../../design/basics/roleOr';
import { getPrimaryColor } from '../../design/church/colors';
import { AssetIcon } from '../../design/icons/AssetIcon';
import { Icon } from '../../design/icons/Icon';
import { IconType } from '../../design/icons/iconType';
import { listRowStyles } from '../../design/lists/listRowStyles';
import { RowChevron } from '../../design/lists/RowChevron';
import { useTheme, useThemedStyles } from '../../design/theme/useTheme';
import { Colors } from '../../design/tokens/colors';
import { Fonts } from '../../design/tokens/fonts';
import { featureFlags } from '../../shell/flags';
import type { TemplateProps } from '../rowProps';

const isRefreshed = featureFlags.APP_UI_REFRESH();

export function RowEnd({
  showLocation,
  tidbit,
  hideRowIndicator,
  route,
  showDot,
  settings,
}: Pick<TemplateProps, 'showLocation' | 'tidbit' | 'hideRowIndicator' | 'route' | 'showDot' | 'settings'>) {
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
      {!hideRowIndicator &&
        (isRefreshed ? (
          <RowChevron
            color={showDot ? Colors.BLUE_GREY_DARK_100 : undefined}
            containerStyle={styles.rowIndicatorContainer}
          />
        ) : (
          <View style={styles.rowIndicatorContainerLegacy}>
            <AssetIcon name="row-indicator" style={styles.rowIndicator} />
          </View>
        ))}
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
