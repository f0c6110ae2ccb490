// Lies over the app when something that the user has asked for failed.
import { useEffect } from 'react';
import { ErrorPopup } from '@/app/design/popups/ErrorPopup';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { clearModalParams, getModalParams } from '@/app/navigation/navigation';
import { getFailureTexts } from '@/app/shell/failureTexts';
import type { ErrorModalParams } from '@/app/shell/feature';
import { getNetworkStatus } from '@/app/shell/global';
import { useAppDispatch, useAppSelector } from '@/app/shell/hooks';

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
