import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect } from 'react';
import { useAppDispatch, useAppSelector, useAppStore } from '@/app/core/store/hooks';
import { TenantLoadStatus } from '@/app/tenant/names';
import {
  getFingerprintStatus,
  getIsValidatingKeyword,
  getKeywordValidationError,
  getTenantLoadStatus,
} from '@/app/tenant/tenant';
import { alert } from '@/platform/alert';
import { runtime } from '@/platform/runtime';
import type { FinderRoutes } from './FinderStack';
import {
  cancelAppendingTenant,
  cancelSearchScreen,
  enterKeyword,
  selectTenantFromSearchResult,
  startSearchScreen,
  stopLooking,
} from './findChurch';
import { KeywordEntry } from './keyword/KeywordEntry';
import { getIsSearchScreenVisible } from './search/searchSelectors';
import { TenantSearchScreen } from './search/TenantSearchScreen';

export function KeywordScreen({ navigation }: StackScreenProps<FinderRoutes, 'KeywordScreen'>) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();

  useEffect(() => {
    const stop = () => dispatch(stopLooking());
    const unsubscribe = navigation.addListener('beforeRemove', stop);
    return () => {
      unsubscribe();
      stop();
    };
  }, [dispatch, navigation]);

  /** What comes after the user has left the screen leads nowhere. */
  const whileShown =
    <Args extends unknown[]>(act: (...args: Args) => void) =>
    (...args: Args) => {
      if (navigation.isFocused()) act(...args);
    };

  return (
    <KeywordEntry
      fingerprintStatus={useAppSelector(getFingerprintStatus)}
      isSwitchingTenant={useAppSelector(getTenantLoadStatus) === TenantLoadStatus.LOADED}
      isValidatingKeyword={useAppSelector(getIsValidatingKeyword)}
      keywordValidationError={useAppSelector(getKeywordValidationError)}
      isSearchScreenVisible={useAppSelector(getIsSearchScreenVisible)}
      enterKeyword={keyword => dispatch(enterKeyword(keyword))}
      startSearchScreen={() => dispatch(startSearchScreen())}
      cancelSearchScreen={() => dispatch(cancelSearchScreen())}
      selectTenantFromSearchResult={church => dispatch(selectTenantFromSearchResult(church))}
      cancelAppendingTenant={() => dispatch(cancelAppendingTenant())}
      navigateToConfirmScreen={whileShown(field =>
        navigation.push('ConfirmScreen', {
          async onConnectToAnotherCampus() {
            await runtime.afterInteractions();
            // The search panel may still lie over the field.
            if (!getIsSearchScreenVisible(getState())) field?.focus();
          },
        }),
      )}
      navigateBack={whileShown(navigation.goBack)}
      onAlert={whileShown(message => alert(message))}
      renderSearchScreen={(onDismiss, onSelectResult) => (
        <TenantSearchScreen onDismiss={onDismiss} onSelectResult={onSelectResult} />
      )}
    />
  );
}
