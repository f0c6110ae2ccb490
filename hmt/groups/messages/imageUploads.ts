// The photos of one message while it is written, and their uploads.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { useReducer } from 'react';
import { useModuleDispatch } from '@/hmt/core/store/context';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { uploadImage } from './uploadImage';

export interface ComposedImage {
  /** The photo's local URI, or the URL of one that the message has already. */
  uri: string;
  isLoading?: boolean;
  /** Null if the upload failed. */
  docId?: number | null;
}

/** By URI, in the order in which they were added. */
type ImageState = Record<string, ComposedImage>;

export const actions = {
  setImageLoading: createAction<string>('setImageLoading'),
  addImage: createAction('addImage', (uri: string, docId: number | null) => ({ payload: { uri, docId } })),
  removeImage: createAction<string>('removeImage'),
  resetImages: createAction('resetImages'),
};

export const reducer = createReducer<ImageState>({}, ({ addCase }) => {
  addCase(actions.setImageLoading, (images, { payload: uri }) => {
    images[uri] = { uri, isLoading: true };
  });
  addCase(actions.addImage, (images, { payload: { uri, docId } }) => {
    // It may have been removed during the upload.
    if (images[uri]) images[uri] = { uri, docId, isLoading: false };
  });
  addCase(actions.removeImage, (images, { payload: uri }) => {
    delete images[uri];
  });
  addCase(actions.resetImages, () => ({}));
});

const toState = (images: readonly ComposedImage[]): ImageState =>
  Object.fromEntries(images.map(image => [image.uri, image]));

/** Later changes of `initialImages` have no effect. */
export function useImageUploadState(initialImages: readonly ComposedImage[] = []) {
  const dispatch = useModuleDispatch();
  const [state, change] = useReducer(reducer, initialImages, toState);
  const images = Object.values(state);
  return {
    images,
    /** Also tries a failed upload again. */
    onImageAdded: useStableCallback(async (uri: string) => {
      change(actions.setImageLoading(uri));
      change(actions.addImage(uri, await dispatch(uploadImage, uri)));
    }),
    onImageRemoved: useStableCallback((uri: string) => change(actions.removeImage(uri))),
    resetImages: useStableCallback(() => change(actions.resetImages())),
  };
}
