// What the players need from `app/content/`, which they can't import. The content feature registers it: thunks and
// sagas find it in their services, components in `useRegistered()`.
import type { ComponentType } from 'react';
import type { Card } from '@/app/content/home/cardsSlice';
import type { ContentItem } from '@/app/content/item/contentItem';
import type { RootState, Thunk } from '@/app/core/store/state';
import type { UnderVideoProps } from './video/player/playerProps';

export interface MediaContent {
  fetchItemIfNeeded(uuid?: string | null): Thunk<Promise<void>>;
  getItem(state: RootState, uuid: string): ContentItem | undefined;
  getCardByUuid(state: RootState, uuid: string): Card | null;
  /** The item's content under the in-tab video. Lazy-loaded. */
  UnderVideo: ComponentType<UnderVideoProps>;
}
