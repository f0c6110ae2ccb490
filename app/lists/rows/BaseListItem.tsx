// Shared layout of all text rows with an accessory beside the text.
import { View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { roleOr } from '@/app/design/basics/roleOr';
import { getColorSetting, getPrimaryColor } from '@/app/design/church/colors';
import { Icon } from '@/app/design/icons/Icon';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getCustomFontStyle } from '@/app/design/tokens/fontStyles';
import { Metrics } from '@/app/design/tokens/metrics';
import { placeholderImages } from '@/app/lists/pictures';
import { Templates } from '@/app/navigation/names';
import { Text } from '@/platform/ui/text';
import { ListRow } from './ListRow';
import { listRowStyles } from './listRowStyles';
import { RowEnd } from './RowEnd';
import { RowPicture } from './RowPicture';
import type { TemplateProps } from './rowProps';
import { StatusDot } from './StatusDot';

const isRefreshed = featureFlags.APP_UI_REFRESH();
const { sm } = Metrics.listItemRowHeight;

export function BaseListItem(row: TemplateProps) {
  const { route, rowId, rowHeight = sm, showDot, showIcon, thumb, hideRowIndicator } = row;
  return (
    <ListRow
      testID={row.testID}
      accessibilityLabel={row.accessibilityLabel}
      onRowPress={() => row.onRowPress?.(route, rowId)}
      rowHeight={rowHeight}
      first={row.first}
      last={row.last}
      showDot={showDot}
      isChosen={hideRowIndicator ? Boolean(route?.selected) : undefined}
      useLegacyStyle
    >
      {showDot && <UnreadDot {...row} />}
      {showIcon && <RowIcon icon={row.icon} />}
      {thumb && <Thumbnail row={row} rowHeight={rowHeight} />}
      <RowTexts row={row} />
      <RowEnd row={row} />
    </ListRow>
  );
}

/** The refreshed frame leaves what is in it at its top. */
const centred = { alignSelf: 'center' } as const;

function UnreadDot({ settings }: TemplateProps) {
  const styles = useThemedStyles(listRowStyles);
  const { primary } = useTheme().themeColors;
  if (isRefreshed)
    return <StatusDot size={12} color={Colors.BLUE_DARK_500} containerStyle={[styles.dot, centred]} />;
  const color =
    getColorSetting(settings, 'ui.color.indicator') ?? roleOr(primary.default, getPrimaryColor(settings));
  return (
    <View style={styles.dotLegacy}>
      <Icon name="custom-circle" filled size={6} style={{ color }} />
    </View>
  );
}

/** A row without an icon keeps the place free, so that the texts of a list are aligned. */
function RowIcon({ icon }: Pick<TemplateProps, 'icon'>) {
  const styles = useThemedStyles(listRowStyles);
  const { text } = useTheme().themeColors;
  return (
    <View style={[styles.icon, centred]}>
      {!!icon && <Icon name={icon} size={24} style={{ color: text.secondary }} />}
    </View>
  );
}

/** On a small phone, the title needs the room. */
const refreshedWidth = Math.min(132, Math.round(Metrics.fullWidth * 0.34));
const stretched = { alignSelf: 'stretch' } as const;

function Thumbnail({ row, rowHeight }: { row: TemplateProps; rowHeight: number }) {
  const styles = useThemedStyles(listRowStyles);
  const { templateName } = row;
  const isWide = templateName === Templates.THUMB_WIDE;
  const wide = isRefreshed ? refreshedWidth : Math.round(rowHeight / Metrics.ratio16to9);
  // Large texts make a row higher, and its picture with it.
  const size = { width: isWide ? wide : rowHeight, height: rowHeight, flexGrow: 1 };
  return (
    <View style={[styles.thumb, stretched]}>
      <RowPicture
        row={row}
        format={isWide ? 'lmw' : 'sqr'}
        placeholder={placeholderImages.getImageDefaultSourceFromApp(rowHeight, templateName)}
        style={[size, isRefreshed && roundedAtLeft]}
      />
    </View>
  );
}

const roundedAtLeft = {
  borderTopLeftRadius: Metrics.borderRadius,
  borderBottomLeftRadius: Metrics.borderRadius,
};

function RowTexts({ row }: { row: TemplateProps }) {
  const {
    name,
    subtitle,
    caption,
    secondaryCaption,
    showSubtitle,
    showCaption,
    isMessage,
    showDot,
    settings,
  } = row;
  const styles = useThemedStyles(listRowStyles);
  const font = getCustomFontStyle(settings);
  const limitLines = useLineLimit();
  const isUnread = isRefreshed && showDot;
  // Beside a picture, a long word would be broken.
  const mostGrowth = row.thumb ? 1.5 : undefined;
  const hasSubtitle = Boolean(showSubtitle && subtitle);
  const isCrowded = isRefreshed ? isMessage : hasSubtitle || Boolean(showCaption && caption);
  const captions = showCaption ? [caption, secondaryCaption].filter(text => !!text) : [];
  return (
    <View style={[styles.text, isMessage && styles.messageText]}>
      <Text
        maxFontSizeMultiplier={mostGrowth}
        numberOfLines={limitLines(isCrowded ? 1 : 2)}
        style={[styles.title, font, isUnread && styles.titleWithNotification]}
      >
        {name}
      </Text>
      {hasSubtitle && (
        <Text
          maxFontSizeMultiplier={mostGrowth}
          numberOfLines={limitLines(1)}
          style={[
            styles.secondaryText,
            styles.subtitleContainer,
            styles.subtitle,
            font,
            isUnread && styles.secondaryTextWithNotification,
          ]}
        >
          {subtitle}
        </Text>
      )}
      {captions.length > 0 && (
        <View style={styles.captionContainer}>
          {captions.map(text => (
            <Text
              key={text}
              numberOfLines={1}
              style={[styles.captionText, styles.caption, isUnread && styles.captionTextWithNotification]}
            >
              {text}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
}
