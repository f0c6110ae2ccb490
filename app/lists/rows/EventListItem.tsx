// An event in a list, with its date.
import { View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { Datebox } from '@/app/design/labels/Datebox';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getCustomFontStyle } from '@/app/design/tokens/fontStyles';
import { Metrics } from '@/app/design/tokens/metrics';
import { Text } from '@/platform/ui/text';
import { ListRow } from './ListRow';
import { listRowStyles } from './listRowStyles';
import { RowEnd } from './RowEnd';
import type { TemplateProps } from './rowProps';

/** Churches without dark mode keep the glyph also in the refreshed look. */
const hasChevron = featureFlags.APP_UI_REFRESH() && featureFlags.DARK_MODE();

interface Props extends TemplateProps {
  /** For a row outside a list, which has no `rowId`. */
  onPress?(uuid: string | undefined): void;
}

export function EventListItemBase({ onPress, ...row }: Props) {
  const styles = useThemedStyles(listRowStyles);
  const { route, rowId, name, subtitle, timeframe, hideRowIndicator } = row;
  const limitLines = useLineLimit();
  const font = getCustomFontStyle(row.settings);
  return (
    <ListRow
      testID={row.testID}
      accessibilityLabel={row.accessibilityLabel}
      onRowPress={() => {
        if (!rowId) onPress?.(row.uuid);
        else if (route) row.onRowPress?.(route, rowId);
      }}
      rowHeight={row.rowHeight ?? Metrics.listItemRowHeight.sm}
      last={row.last}
      isChosen={hideRowIndicator ? Boolean(route?.selected) : undefined}
      useLegacyStyle
    >
      {timeframe && (
        <View style={styles.dateBox}>
          <Datebox timeframe={timeframe} />
        </View>
      )}
      <View style={[styles.text, styles.eventText]}>
        <Text numberOfLines={limitLines(1)} style={[styles.eventTitle, font]}>
          {name}
        </Text>
        {row.showSubtitle && !!subtitle && (
          <Text numberOfLines={limitLines(1)} style={[styles.secondaryText, styles.eventSubtitle, font]}>
            {subtitle}
          </Text>
        )}
      </View>
      <RowEnd row={row} hasChevron={hasChevron} />
    </ListRow>
  );
}

export const EventListItem = (row: Props) => <EventListItemBase {...row} showSubtitle />;
