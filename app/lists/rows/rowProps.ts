// Props of list rows. A row gets its record, which overrides the defaults that the list adds.
import type { Settings } from '@/app/design/church/settings';
import type { Timeframe } from '@/app/design/labels/timeframe';
import type { Template } from '@/app/navigation/names';

/** A row's record on its way to the screen that a press opens. */
export interface RowRoute {
  uuid: string;
  source?: string;
  rowTestID?: string;
  /** In lists to choose from. */
  selected?: boolean;
}

// Members are methods so that a row may be given what opens its own kind of record.
export interface RowProps {
  uuid?: string;
  name?: string | null;
  subtitle?: string | null;
  caption?: string | null;
  secondaryCaption?: string | null;
  /** The name of an icon. */
  icon?: string | null;
  /** The renditions of its picture, or JSON with a list of such. */
  images?: unknown;
  parentImages?: unknown;
  videoThumbUrl?: string | null;
  isAudio?: boolean;
  /** The church's own. */
  placeholderImageUrl?: string | null;
  /** Short, at the right: how far away a place is. */
  tidbit?: string | null;
  timeframe?: Timeframe | null;

  route?: RowRoute;
  /** Its place in the list. */
  rowId?: string;
  first?: boolean;
  last?: boolean;
  settings: Settings;
  /** The list's width. */
  viewWidth?: number;
  capturingScreenshot?: boolean;
  testID?: string;
  /** Said in place of the row's texts. */
  accessibilityLabel?: string;
  /** Marks it as unread. */
  showDot?: boolean;
  /** A row that opens nothing; it has a tick when it is selected. */
  hideRowIndicator?: boolean;
  onRowPress?(route: RowRoute | undefined, rowId: string | undefined): void;
}

/** What a template shows of all that. */
export interface TemplateProps extends RowProps {
  showIcon?: boolean;
  showLocation?: boolean;
  showSubtitle?: boolean;
  showCaption?: boolean;
  thumb?: boolean;
  isMessage?: boolean;
  templateName?: Template;
  rowHeight?: number;
}
