// Hands the church-management module's screens what they need of the app around them.
import type { ComponentType } from 'react';
import type { ModuleScreenProps, ScreenNavigation } from '@/app/navigation/containerProps';
import { HeaderProfileButtonContainer } from '@/app/navigation/headers/HeaderProfileButton';
import { MissingPart } from '@/app/navigation/MissingPart';
import { getNavigationSettings } from '@/app/navigation/navigation';
import type { ShownContainer } from '@/app/navigation/tabs';
import { getDevSettings } from '@/app/shell/devSettings';
import { useAppSelector } from '@/app/shell/hooks';
import { HMTDebugScreen } from './HMTDebugScreen';

interface Props {
  /**
   * May be absent; the host then shows `MissingPart`, unless the debug screen is on.
   */
  HMTScreen?: ComponentType<ModuleScreenProps>;
  container?: ShownContainer;
  navigation: ScreenNavigation;
}

export default function HMTScreenHost({ HMTScreen, container, navigation }: Props) {
  // These colours are only for the profile button, which the module draws through
  // `renderProfileButton`.
  const { navBarTintColor, navBarBackgroundColor } = useAppSelector(getNavigationSettings);
  // The developer setting wins over the given screen, and also fills in when none was given.
  const Screen = getDevSettings().isHMTDebugScreenEnabled ? HMTDebugScreen : HMTScreen;
  if (!Screen) return <MissingPart {...container} />;
  // Back depends on the position in the navigator: at index 0 there is no screen to return to,
  // from index 1 on there is. A missing container gives an empty module name.
  return (
    <Screen
      isBackEnabled={navigation.getState().index > 0}
      moduleName={container?.name ?? ''}
      renderProfileButton={() => (
        <HeaderProfileButtonContainer
          tintColor={navBarTintColor}
          backgroundColor={navBarBackgroundColor}
          navigation={navigation}
        />
      )}
    />
  );
}
