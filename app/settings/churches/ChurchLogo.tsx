import { useState } from 'react';
import { View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { TenantLogo } from '@/app/lifecycle/finder/TenantLogo';
import { profileHeaderStyles } from '@/app/profile/settingsRows/profileHeaderStyles';
import { useOnReconnect } from '@/platform/network/useOnReconnect';
import { CachedPicture } from '@/platform/ui/picture';

/** The logo beside a church's name. If it doesn't load, its space stays empty, so that names keep their place. */
export function ChurchLogo({ url }: { url: string }) {
  const styles = useThemedStyles(profileHeaderStyles);
  const [failedUrl, setFailedUrl] = useState('');
  useOnReconnect(failedUrl !== '', () => setFailedUrl(''));
  const onError = () => setFailedUrl(url);
  return (
    <View style={styles.connectedTenantLogo}>
      {url !== failedUrl &&
        (featureFlags.DARK_MODE() ? (
          <TenantLogo url={url} onError={onError} />
        ) : (
          <CachedPicture source={{ uri: url }} onError={onError} style={styles.plainTenantLogo} />
        ))}
    </View>
  );
}
