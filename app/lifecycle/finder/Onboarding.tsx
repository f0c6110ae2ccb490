// The church finder: starts with a splash and ends with the download of the church's content.
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/app/core/store/hooks';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { initUserDataWhenIdle } from '@/app/storage/userData/initUserData';
import { FingerprintStatus, TenantLoadStatus } from '@/app/tenant/names';
import { getFingerprintStatus, getMatchedTenant, getTenantLoadStatus } from '@/app/tenant/tenant';
import { setStatusBar } from '@/platform/appearance';
import { ConnectingView } from './ConnectingView';
import { FinderCard } from './FinderCard';
import { FinderStack } from './FinderStack';
import { isAttributionPending } from './isAttributionPending';
import { OnboardingSplash } from './OnboardingSplash';
import { Sky } from './Sky';

/**
 * Control runs from the fingerprint status. While attribution is pending, only the sky and the
 * splash are mounted; once it settles, the card is mounted beside the splash, which stays in the
 * tree to play its way out.
 */
export function Onboarding() {
  const fingerprintStatus = useAppSelector(getFingerprintStatus);
  const isPending = isAttributionPending(fingerprintStatus);

  useEffect(initUserDataWhenIdle, []);
  useEffect(() => {
    // The status bar stays visible during the splash and is hidden with the card. The cleanup
    // shows it again when the finder unmounts, as nothing else here would.
    if (isPending) return;
    setStatusBar({ hidden: true });
    return () => setStatusBar({ hidden: false });
  }, [isPending]);

  return (
    <View style={styles.finder}>
      <Sky />
      <OnboardingSplash fingerprintStatus={fingerprintStatus} />
      {!isPending && <CardOrConnecting fingerprintStatus={fingerprintStatus} />}
    </View>
  );
}

/**
 * Connecting takes the place of the card instead of covering it, so the stack inside is unmounted
 * and its local state is gone if loading ends without leaving the finder.
 */
function CardOrConnecting({ fingerprintStatus }: { fingerprintStatus: FingerprintStatus }) {
  const isConnecting = useAppSelector(getTenantLoadStatus) === TenantLoadStatus.LOADING;
  const matchedTenant = useAppSelector(getMatchedTenant);
  const appPrimaryColor = useAppSelector(getAppPrimaryColor);
  if (isConnecting) return <ConnectingView matchedTenant={matchedTenant} appPrimaryColor={appPrimaryColor} />;
  // With NOT_APPLICABLE the splash renders nothing, so there is no way out for the card to follow
  // and it needn't slide in.
  return (
    <FinderCard slidesIn={fingerprintStatus !== FingerprintStatus.NOT_APPLICABLE}>
      <FinderStack fingerprintStatus={fingerprintStatus} />
    </FinderCard>
  );
}

/**
 * Clips the splash, which moves up beyond the top edge on its way out.
 */
const styles = StyleSheet.create({ finder: { flex: 1, overflow: 'hidden' } });
