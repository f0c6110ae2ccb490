// Lies over the app when something that the user has asked for failed.
import { useEffect } from 'react';
import { ErrorPopup } from '../../design/popups/ErrorPopup';
import { getAppPrimaryColor } from '../../design/theme/themeSlice';
import { clearModalParams, getModalParams } from '../../navigation/navigation';
import { getFailureTexts } from '../failureTexts';
import type { ErrorModalParams } from '../feature';
import { getNetworkStatus } from '../global';
import { useAppDispatch, useAppSelector } from '../hooks';

export function ErrorModal({ navigation }: { navigation: { goBack(): void } }) {
  const dispatch = useAppDispatch();
  const fallback = getFailureTexts(useAppSelector(getNetworkStatus));
  const { header, message } = (useAppSelector(getModalParams) ?? {}) as ErrorModalParams;

  useEffect(() => () => void dispatch(clearModalParams()), [dispatch]);

  return (
    <ErrorPopup
      appPrimaryColor={useAppSelector(getAppPrimaryColor)}
      header={header ?? fallback.header}
      message={message ?? fallback.message}
      onOk={() => navigation.goBack()}
    />
  );
}
