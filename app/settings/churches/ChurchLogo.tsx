import { View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { TenantLogo } from '@/app/lifecycle/finder/TenantLogo';
import { profileHeaderStyles } from '@/app/profile/settingsRows/profileHeaderStyles';
import { CachedPicture } from '@/platform/ui/picture';
import { usePictureFailure } from '@/platform/ui/picture/usePictureFailure';

/** The logo beside a church's name. If it doesn't load, its space stays empty, so that names keep their place. */
export function ChurchLogo({ url }: { url: string }) {
  const styles = useThemedStyles(profileHeaderStyles);
  const [hasFailed, onError] = usePictureFailure(url);
  return (
    <View style={styles.connectedTenantLogo}>
      {url !== '' &&
        !hasFailed &&
        (featureFlags.DARK_MODE() ? (
          <TenantLogo url={url} onError={onError} />
        ) : (
          <CachedPicture source={{ uri: url }} onError={onError} style={styles.plainTenantLogo} />
        ))}
    </View>
  );
}
