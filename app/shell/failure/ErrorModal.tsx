// Lies over the app when something that the user has asked for failed.
import { useEffect } from 'react';
import { ErrorPopup } from '../../design/popups/ErrorPopup';
import { getAppPrimaryColor } from '../../design/theme/themeSlice';
import { clearModalParams, getModalParams } from '../../navigation/navigation';
import type { ErrorModalParams } from '../feature';
import { getNetworkStatus } from '../global';
import { useAppDispatch, useAppSelector } from '../hooks';

const fallbackContent = {
  offline: {
    header: 'No internet connection',
    message: 'Please check your connection and try again.',
  },
  online: {
    header: 'Unexpected error',
    message: 'Something went wrong. Please try again later.',
  },
};

export function ErrorModal({ navigation }: { navigation: { goBack(): void } }) {
  const dispatch = useAppDispatch();
  const isOnline = useAppSelector(getNetworkStatus);
  const { header, message } = (useAppSelector(getModalParams) ?? {}) as ErrorModalParams;
  const fallback = isOnline ? fallbackContent.online : fallbackContent.offline;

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
