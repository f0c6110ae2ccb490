// Hosts the church-management module's screens and passes them what they need from the app.
import type { ComponentType } from 'react';
import { getDevSettings } from '@/app/core/config/devSettings';
import { useAppSelector } from '@/app/core/store/hooks';
import type { ModuleScreenProps } from '@/app/navigation/containerProps';
import { getNavigationSettings } from '@/app/navigation/navigation';
import { Placeholder } from '@/app/navigation/PlaceholderScreen';
import type { ScreenNavigation } from '@/app/navigation/routes';
import type { ShownContainer } from '@/app/navigation/tabs';
import { HeaderProfileButtonContainer } from '@/app/shell/navigators/tabs/HeaderProfileButton';
import { HMTDebugScreen } from './HMTDebugScreen';

interface Props {
  HMTScreen?: ComponentType<ModuleScreenProps>;
  container?: ShownContainer;
  navigation: ScreenNavigation;
}

export function HMTScreenHost({ HMTScreen, container, navigation }: Props) {
  const { navBarTintColor, navBarBackgroundColor } = useAppSelector(getNavigationSettings);
  const Screen = getDevSettings().isHMTDebugScreenEnabled ? HMTDebugScreen : HMTScreen;
  if (!Screen) return <Placeholder {...container} />;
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
