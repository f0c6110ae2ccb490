// The modal that shows one picture enlarged. Its URL comes from the navigation slice's modal params.
import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import type { Thunk } from '@/app/core/store/state';
import { ImageModalView } from '@/app/design/sheets/ImageModalView';
import { clearModalParams, getModalParams } from '@/app/navigation/navigation';
import type { Routes, ScreenProps } from '@/app/navigation/routes';
import { useFocusedBackHandler } from '@/app/navigation/useFocusedBackHandler';

/** While this modal fades out, the next one may already have stored its params. */
const clearOwnParams =
  (params: Routes['ImageModal']): Thunk<void> =>
  (dispatch, getState) => {
    if (getModalParams(getState()) === params) dispatch(clearModalParams());
  };

export function ImageModal({ navigation }: ScreenProps<'ImageModal'>) {
  const dispatch = useAppDispatch();
  const [params] = useState(useAppSelector(getModalParams) as Routes['ImageModal']);
  useEffect(() => () => dispatch(clearOwnParams(params)), [dispatch, params]);

  // A second press during the fade must not close the screen below too.
  const close = () => navigation.isFocused() && navigation.goBack();
  useFocusedBackHandler(() => {
    close();
    return true;
  });

  return params?.imageUri ? <ImageModalView uri={params.imageUri} onPress={close} /> : null;
}
