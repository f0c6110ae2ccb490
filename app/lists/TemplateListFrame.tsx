// Renders a list's rows in any scroll container: picks the row component for the template, and passes each
// row its position and the list's width.
import {
  type ComponentType,
  memo,
  type ReactElement,
  type ReactNode,
  useEffect,
  useRef,
  useState,
} from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import type { Settings } from '@/app/design/church/settings';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Metrics } from '@/app/design/tokens/metrics';
import { getShadow } from '@/app/design/tokens/shadows';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { CachedPicture } from '@/platform/ui/picture';
import { placeholderImages } from './pictures';
import { getTemplate } from './rows/getTemplate';
import type { RowProps } from './rows/rowProps';
import { templateListStyles } from './templateListStyles';

const isRefreshed = featureFlags.APP_UI_REFRESH();

/** What every record in a list has. */
export interface ListRecord {
  uuid: string;
  type?: string | null;
}

/** A pressed row's record, on its way to the screen that it opens. */
export type PressedRow<Row> = Row & { source: string; rowTestID?: string; selected?: boolean };

export interface RowInfo {
  item: ListRecord;
  index: number;
  /** Another value re-renders the row. */
  extraData?: unknown;
}

export interface FrameProps<Row extends ListRecord> {
  settings: Settings;
  /** The name of the rows' look. */
  template?: string | null;
  /** Wins over the template. */
  rowTemplate?: ComponentType<RowProps & Row>;
  onRowPress?(row: PressedRow<Row>, rowId: string): void;
  /** For every row, below what its record says. */
  rowProps?: Partial<RowProps>;
  capturingScreenshot?: boolean;
  /** The address of a picture above the rows. */
  headerImage?: string | null;
  /** What else is shown above them. */
  renderFeatured?(): ReactNode;
  /** Until the list knows its own. */
  screenWidth?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

interface Props<Row extends ListRecord> extends FrameProps<Row> {
  isLast(info: RowInfo): boolean;
  children(list: {
    viewWidth: number;
    renderItem(info: RowInfo): ReactElement;
    header: ReactElement | null;
  }): ReactNode;
}

export function TemplateListFrame<Row extends ListRecord>({
  template,
  rowTemplate,
  isLast,
  headerImage,
  renderFeatured,
  screenWidth,
  containerStyle,
  children,
  onRowPress,
  settings,
  rowProps,
  capturingScreenshot,
}: Props<Row>) {
  const styles = useThemedStyles(templateListStyles);
  const { viewWidth, onLayout } = useViewWidth(screenWidth);
  // A new function would re-render all rows.
  const press = useStableCallback((row: PressedRow<Row>, rowId: string) => onRowPress?.(row, rowId));
  const RowTemplate = (rowTemplate ?? getTemplate(template)) as ComponentType<RowProps>;
  const renderItem = (info: RowInfo) => (
    <TemplateRow
      RowTemplate={RowTemplate}
      record={info.item}
      index={info.index}
      isLast={isLast(info)}
      onRowPress={press as RowProps['onRowPress']}
      settings={settings}
      viewWidth={viewWidth}
      capturingScreenshot={capturingScreenshot}
      rowProps={rowProps}
      extraData={info.extraData}
    />
  );
  const header =
    headerImage || renderFeatured ? (
      <ListTop headerImage={headerImage} renderFeatured={renderFeatured} viewWidth={viewWidth} />
    ) : null;
  return (
    <View onLayout={onLayout} style={[styles.flexOne, styles.defaultBackground, containerStyle]}>
      {children({ viewWidth, renderItem, header })}
    </View>
  );
}

interface TemplateRowProps
  extends Pick<RowProps, 'settings' | 'viewWidth' | 'capturingScreenshot' | 'onRowPress'> {
  RowTemplate: ComponentType<RowProps>;
  record: ListRecord;
  index: number;
  isLast: boolean;
  rowProps?: Partial<RowProps>;
  extraData?: unknown;
}

/** Re-renders only when something of this row has changed, however often the list does. */
const TemplateRow = memo(
  ({ RowTemplate, record, index, isLast, rowProps, extraData: _, ...shared }: TemplateRowProps) => {
    const testID = record.type === 'item' ? `list${index}` : undefined;
    return (
      <RowTemplate
        testID={testID}
        route={{ ...record, source: 'listview', rowTestID: testID }}
        rowId={String(index)}
        {...shared}
        first={index === 0}
        last={isLast}
        {...rowProps}
        {...record}
      />
    );
  },
);

type Top = Pick<FrameProps<ListRecord>, 'headerImage' | 'renderFeatured'> & { viewWidth: number };

function ListTop({ headerImage, renderFeatured, viewWidth }: Top) {
  const styles = useThemedStyles(templateListStyles);
  const { isDarkMode } = useTheme();
  const height = isRefreshed ? Metrics.listItemRowHeight.xl : Math.floor(Metrics.ratio16to9 * viewWidth);
  return (
    <View style={isRefreshed && getShadow(isDarkMode)}>
      {!!headerImage && (
        <CachedPicture
          source={{ uri: headerImage }}
          placeholder={placeholderImages.getImageDefaultSourceFromApp(height)}
          style={[{ height }, isRefreshed && styles.headerImage]}
        />
      )}
      {renderFeatured?.()}
    </View>
  );
}

const settlingTime = 100;

/** Follows the list's own width, once that has stopped changing. */
function useViewWidth(screenWidth: number = Metrics.fullWidth) {
  const [viewWidth, setViewWidth] = useState(screenWidth);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width } = nativeEvent.layout;
    // Under another screen a browser gives it none.
    if (width === 0) return;
    clearTimeout(timer.current);
    // A new width remounts the list, and layouts are rounded to whole pixels where the window's width is not. Compared
    // here, not in an updater: React keeps each updater that changes nothing until the list renders again.
    if (Math.abs(width - viewWidth) < 1) return;
    timer.current = setTimeout(() => setViewWidth(width), settlingTime);
  };
  return { viewWidth, onLayout };
}
