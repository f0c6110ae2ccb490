// Slice of the home screen's cards, by uuid.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { resetAllMedia, updateVideoStatus } from '@/app/media/cardMediaActions';
import { MediaStatus, type VideoProperties } from '@/app/media/kinds';
import type { KeyMetrics } from '@/app/media/properties';
import type { ContentCard } from '@/app/storage/content/CardsDao';

export interface CardTimeframe {
  all_day: boolean;
  /** Both in milliseconds. */
  start_time: number;
  end_time: number | null;
}

export interface Card extends ContentCard {
  eventLocation?: string;
  /** Whose texts are shared. */
  sharingProperties?: string[];
  /** Holds only the status when a player reports on a card that had no video. */
  videoProperty?: Partial<VideoProperties>;
  audioProperty?: { url: string; uuid?: string; status?: MediaStatus };
  keyMetrics?: KeyMetrics;
  showBookmark?: boolean;
  timeframe?: CardTimeframe;
}

export type Cards = Record<string, Card>;

export interface DhsState {
  cards: Cards;
}

declare module '@/app/core/store/state' {
  interface RootState {
    dhs: DhsState;
  }
}

export const dhsInitialState: DhsState = { cards: {} };

export const updateCards = createAction('dhs/SET_CARDS', (cards: Cards) => ({ payload: { cards } }));

/** What is found out about cards that are there already, by their uuids. */
export const addCardDetails = createAction<Record<string, Partial<Card>>>('dhs/ADD_CARD_DETAILS');

/** Asks for new content; the saga that takes it reloads the church. */
export const pullToRefresh = createAction('dhs/PULL_TO_REFRESH');

export const dhsReducer = createReducer(dhsInitialState, on =>
  on
    .addCase(updateCards, (state, { payload }) => ({ ...state, cards: payload.cards }))
    .addCase(addCardDetails, (state, { payload }) => {
      for (const [uuid, details] of Object.entries(payload)) {
        const card = state.cards[uuid];
        if (card) Object.assign(card, details);
      }
    })
    .addCase(updateVideoStatus, (state, { payload: { uuid, status } }) => {
      const card = state.cards[uuid];
      if (card) card.videoProperty = { ...card.videoProperty, status };
    })
    .addCase(resetAllMedia, state => {
      for (const { audioProperty, videoProperty } of Object.values(state.cards)) {
        if (audioProperty) audioProperty.status = MediaStatus.READY;
        if (videoProperty) videoProperty.status = MediaStatus.INITIAL;
      }
    }),
);

export const convertArrayCardToObject = (cards: Card[]): Cards =>
  Object.fromEntries(cards.map(card => [card.uuid, card]));
