// What the players need from `app/content/`, which they can't import. The content feature registers it: thunks and
// sagas find it in their services, components in `useRegistered()`.
import type { Card } from '@/app/content/home/cardsSlice';
import type { ContentItem } from '@/app/content/item/contentItem';
import type { RootState, Thunk } from '@/app/core/store/state';

export interface MediaContent {
  fetchItemIfNeeded(uuid?: string | null): Thunk<Promise<void>>;
  getItem(state: RootState, uuid: string): ContentItem | undefined;
  getCardByUuid(state: RootState, uuid: string): Card | null;
}
