// The props that an item's screen hands down to its property list, and that the list hands to every row.
import type { ActionLookup, ActionRecord, BosFields } from '@/app/content/actions/actionRecord';
import type { AnalyticsEvent } from '@/app/core/analytics/analytics';
import type { Settings } from '@/app/design/church/settings';
import type { MediaStatus } from '@/app/media/kinds';
import type { BlankifyItemsUserData } from '@/app/storage/userData/BlankifyItemsUserData';
import type { NotesUserData } from '@/app/storage/userData/NotesUserData';
import type { PropertyData } from './propertyData';

/** What both the action bar and the property rows need in order to handle a press. */
export interface ActionServices extends Pick<ActionRecord, 'open' | 'dispatch'> {
  settings: Settings;
  actionLookup: ActionLookup;
  analyticsSaveEvent(event: AnalyticsEvent): void;
  navigateToGivingLink(givingLink: string): void;
}

export interface PropertyServices extends ActionServices {
  /** Offers to copy the row's text. */
  propertyToClipboard(property: BosFields & { type?: string | null }): void;
  userData: { blankifyItemsUserData: BlankifyItemsUserData; userNotes: NotesUserData };
  openExternalApp(url?: string | null): void;
  formatWebviewUrl(url?: string | null): string;
  openImageModal(imageUri: string): void;
  primaryColor: string;
}

export interface PropertyProps extends PropertyData, PropertyServices {
  /** The property's. */
  uuid: string;
  itemUuid: string;
  audioStatus: MediaStatus | null;
  /** Opens this property's video. */
  playVideo(): void;
}
