// The gear in a header, which opens the settings.
import { StyleSheet } from 'react-native';
import { getAccessibilityAttributes, touchSlop } from '@/app/design/basics/accessibility';
import { iconOverPicture } from '@/app/design/buttons/BackButton';
import { Icon } from '@/app/design/icons/Icon';
import { navigateToScreen } from '@/app/navigation/openContent';
import type { ScreenNavigation } from '@/app/navigation/routes';
import { TouchableOpacity } from '@/platform/ui/touch';
import { useThrottled } from './useThrottled';

interface SettingsButtonProps {
  tintColor: string;
  onPress(): void;
  /** White with a dark shadow, for use over pictures. */
  shadow?: boolean;
}

export const SettingsButton = ({ tintColor, onPress, shadow }: SettingsButtonProps) => (
  <TouchableOpacity
    {...getAccessibilityAttributes('Settings icon', 'button')}
    hitSlop={touchSlop(37, 40)}
    onPress={onPress}
    style={styles.settings}
  >
    <Icon name="setting-gear" size={20} style={[{ color: tintColor }, shadow && iconOverPicture]} />
  </TouchableOpacity>
);

interface ContainerProps extends Omit<SettingsButtonProps, 'onPress'> {
  navigation: Pick<ScreenNavigation, 'push'>;
}

/** In the header of the profile. */
export function SettingsButtonContainer({ navigation, ...look }: ContainerProps) {
  const show = useThrottled(() => navigateToScreen(navigation, 'SettingsScreen'));
  return <SettingsButton {...look} onPress={show} />;
}

const styles = StyleSheet.create({
  settings: { padding: 10, paddingRight: 12, paddingLeft: 5 },
});
