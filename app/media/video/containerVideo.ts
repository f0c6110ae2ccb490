// The `container_video` slice: which container's video, or file on the modal screen, may be heard; or null.
import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/app/core/store/state';

declare module '@/app/core/store/state' {
  interface RootState {
    container_video: string | null;
  }
}

export const setContainerVideo = createAction<string | null>('container_video/SET');
/** Changes nothing when another container's video plays by now. */
export const pauseContainerVideo = createAction<string>('container_video/PAUSE');

export const containerVideoReducer = createReducer<string | null>(null, on =>
  on
    .addCase(setContainerVideo, (_, { payload }) => payload)
    .addCase(pauseContainerVideo, (state, { payload }) => (state === payload ? null : state)),
);

export const getContainerVideo = (state: Pick<RootState, 'container_video'>) => state.container_video;
