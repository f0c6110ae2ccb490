// Error modal shown when an action that the user requested has failed.
import { useEffect } from 'react';
import { getFailureTexts } from '@/app/core/errors/failureTexts';
import type { ErrorModalParams } from '@/app/core/store/feature';
import { getNetworkStatus } from '@/app/core/store/global';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { ErrorPopup } from '@/app/design/popups/ErrorPopup';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { clearModalParams, getModalParams } from '@/app/navigation/navigation';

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
