// Predicates and getters for an item's properties. Unparsable data counts as missing.
import type { Settings } from '@/app/design/church/settings';
import { propertyTextStyles } from '@/app/design/theme/propertyText';
import type { Theme } from '@/app/design/theme/theme';
import { stylesFor } from '@/app/design/theme/useTheme';
import { getCustomFontStyle } from '@/app/design/tokens/fontStyles';
import { readRecord, readText } from '@/app/storage/content/readJson';
import type { ItemProperty } from '@/app/storage/content/rows';
import { ItemType } from './kinds';

/** Only the type and the data are looked at. */
export type PropertyData = Pick<ItemProperty, 'type' | 'bos'>;

const has = (type: ItemType) => (properties: PropertyData[]) =>
  properties.some(property => property.type === type);

export const isItemAudio = has(ItemType.AUDIO);
export const isItemVideo = has(ItemType.VIDEO);
export const isItemEvent = has(ItemType.TIMEFRAME);
export const isItemAudioOnly = (properties: PropertyData[]) =>
  isItemAudio(properties) && !isItemVideo(properties);
export const isBookmarkable = (properties: PropertyData[]) =>
  !isItemEvent(properties) && (isItemAudio(properties) || isItemVideo(properties));

/** The data of the first property of the type; nothing when there is none. */
export function dataOfFirst(properties: PropertyData[], type: ItemType) {
  const property = properties.find(it => it.type === type);
  return property && readRecord(property.bos);
}

export const getUrlFor = (type: ItemType, item: { properties?: PropertyData[] }) =>
  readText(dataOfFirst(item.properties ?? [], type)?.url);

export const getGivingLinkUrl = (properties: PropertyData[]): string | undefined =>
  readText(dataOfFirst(properties, ItemType.GIVE)?.giving_link);

export const getEventTimeframe = (properties: PropertyData[]) =>
  dataOfFirst(properties, ItemType.TIMEFRAME) ?? null;

interface KeyMetric {
  value?: unknown;
  title?: unknown;
}

export interface KeyMetrics {
  /** How many columns are shown; all three when it is missing or 0. */
  metricsCount?: number;
  metrics?: Partial<Record<'col1' | 'col2' | 'col3', KeyMetric>>;
}

export function hasKeyMetricsData(data?: KeyMetrics | null): boolean {
  const columns = (['col1', 'col2', 'col3'] as const).slice(0, data?.metricsCount || 3);
  return columns.some(column => data?.metrics?.[column]?.value || data?.metrics?.[column]?.title);
}

/** For the text of a property, in the church's own font. */
export function getPropertyTextStyles(settings: Settings, isReskinEnabled: boolean, theme: Theme) {
  const { text, textLegacy } = stylesFor(propertyTextStyles, theme);
  return [isReskinEnabled ? text : textLegacy, getCustomFontStyle(settings)];
}
