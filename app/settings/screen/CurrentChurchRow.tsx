import { View } from 'react-native';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import { ListItemSettingArrowIcon, ListItemSettingDivider } from '@/app/design/settingsRows/ListItemSetting';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { profileHeaderStyles } from '@/app/profile/settingsRows/profileHeaderStyles';
import { ChurchLogo } from '@/app/settings/churches/ChurchLogo';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

interface Props {
  tenantName: string;
  logoUrl: string;
  onPress(): void;
}

export function CurrentChurchRow({ tenantName, logoUrl, onPress }: Props) {
  const limitLines = useLineLimit();
  const styles = useThemedStyles(profileHeaderStyles);
  return (
    <>
      <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.connectedTenantContainer}>
        <ChurchLogo url={logoUrl} />
        <View style={styles.connectedTenantDetails}>
          <Text numberOfLines={limitLines(1)} style={styles.connectedTenantName}>
            {tenantName}
          </Text>
          <Text style={styles.connectedTenantDescription}>This is your current church</Text>
        </View>
        <ListItemSettingArrowIcon />
      </TouchableOpacity>
      <ListItemSettingDivider />
    </>
  );
}
