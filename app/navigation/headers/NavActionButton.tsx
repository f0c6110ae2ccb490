// A container's header action button: search, filter or map.
import { StyleSheet } from 'react-native';
import { useAppDispatch } from '@/app/core/store/hooks';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import { AssetIcon } from '@/app/design/icons/AssetIcon';
import { openContainer } from '@/app/navigation/openContent';
import type { ScreenNavigation } from '@/app/navigation/routes';
import { toggle } from '@/app/navigation/search';
import { TouchableOpacity } from '@/platform/ui/touch';
import { useThrottled } from './useThrottled';

const labels: Record<string, string> = { search: 'Search', filter: 'Filter', map: 'Map' };

interface ButtonProps {
  action: string;
  tintColor: string;
  onPress(): void;
}

export const NavActionButton = ({ action, tintColor, onPress }: ButtonProps) => (
  <TouchableOpacity
    {...getAccessibilityAttributes(labels[action] ?? action, 'button')}
    onPress={onPress}
    style={styles.button}
  >
    <AssetIcon name={action} size={size} style={[styles.icon, { color: tintColor }]} />
  </TouchableOpacity>
);

interface Props {
  action: string;
  uuid: string;
  tintColor: string;
  navigation: Pick<ScreenNavigation, 'dispatch'>;
  /** That of the stack that shows the container. */
  routeName: string;
}

export function NavActionContainer({ action, uuid, tintColor, navigation, routeName }: Props) {
  const dispatch = useAppDispatch();
  const open = useThrottled(() =>
    navigation.dispatch(openContainer(routeName, actionContainer(action, uuid))),
  );
  const press = action === 'search' ? () => dispatch(toggle(uuid)) : open;
  return Object.hasOwn(labels, action) ? (
    <NavActionButton action={action} tintColor={tintColor} onPress={press} />
  ) : null;
}

/** Filter and map are screens of the same container, so they carry its uuid. */
const actionContainer = (type: string, uuid: string) => ({
  type,
  name: labels[type],
  uuid,
  position: 0,
  parent: '',
  icon: '',
});

const size = 48;

const styles = StyleSheet.create({ button: { width: size }, icon: { textAlign: 'center' } });
