// The layout of a property row: its action's icon, and beside it the header text above the row's content.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BosFields, ItemAction } from '@/app/content/actions/actionRecord';
import { featureFlags } from '@/app/core/config/flags';
import { LoadingView } from '@/app/design/basics/LoadingView';
import { getSetting, type Settings } from '@/app/design/church/settings';
import { Icon } from '@/app/design/icons/Icon';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { getCustomFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { ItemType } from '@/app/media/kinds';
import { isPropertyYouTube } from '@/app/media/mediaLinks';
import { isTovikIcon, isYouTubeText } from '@/app/media/videoHosts';
import { readText } from '@/app/storage/content/readJson';
import { Text } from '@/platform/ui/text';

export interface PropertyHeaderProps {
  settings: Settings;
  type?: string;
  header?: string | null;
  hideHeader?: boolean;
  /** The icon is shown only for a row with actions. */
  actions?: ItemAction;
  icon?: string | null;
  iconOverride?: string;
  /** Shows a spinner in place of the icon. */
  loading?: boolean;
  fields?: BosFields;
  children?: ReactNode;
}

const iconSize = 26;

export function PropertyHeader(props: PropertyHeaderProps) {
  const { settings, type, hideHeader, actions, children } = props;
  const styles = useThemedStyles(createStyles);
  const isHidden = hideHeader || getSetting(settings, 'ui.property.headers.hide') === true;
  const header = isHidden ? undefined : readText(props.header)?.trim();
  return (
    <View style={styles.row}>
      {actions && (
        <View style={styles.iconBox}>
          <ActionIcon {...props} />
        </View>
      )}
      <View style={styles.column}>
        {header ? (
          <Text
            style={[
              styles.header,
              getCustomFontStyleForWeight(settings, Fonts.weight.medium),
              type === ItemType.USER_NOTE && styles.noteHeader,
            ]}
          >
            {isYouTubeText(header) ? 'YouTube' : header}
          </Text>
        ) : null}
        {children}
      </View>
    </View>
  );
}

function ActionIcon({ loading, fields, header = null, icon = null, iconOverride }: PropertyHeaderProps) {
  const styles = useThemedStyles(createStyles);
  const { isDarkMode, themeColors } = useTheme();
  if (loading) return <LoadingView size="small" />;
  if (isPropertyYouTube({ bos: JSON.stringify({ url: fields?.url }), header, icon })) {
    const name = isDarkMode ? 'YouTube' : 'YouTubeLight';
    return <SvgIcon name={name} width={iconSize} height={iconSize} />;
  }
  if (featureFlags.DARK_MODE() && isTovikIcon(icon)) {
    return <SvgIcon name="Tovik" width={iconSize} height={iconSize} fill={themeColors.text.secondary} />;
  }
  return <Icon name={iconOverride ?? readText(icon)} size={iconSize} style={styles.icon} />;
}

const createStyles = ({ themeColors: { text, background } }: Theme) => {
  const color = text.secondary;
  return StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      minHeight: 44,
      paddingHorizontal: 20,
      paddingVertical: 16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: background.separator,
    },
    iconBox: { width: iconSize, height: iconSize, alignItems: 'center', justifyContent: 'center' },
    icon: { color },
    column: { flex: 1, gap: 4 },
    header: {
      color,
      fontSize: Fonts.size.small,
      fontStyle: featureFlags.SEC_SCREENS_3_PLS() ? 'normal' : 'italic',
    },
    noteHeader: { marginRight: 40 },
  });
};
