// Hands the church-management module's screens what they need of the app around them.
import type { ComponentType } from 'react';
import { getDevSettings } from '../../shell/devSettings';
import { useAppSelector } from '../../shell/hooks';
import type { ModuleScreenProps, ScreenNavigation } from '../containerProps';
import { HeaderProfileButtonContainer } from '../headers/HeaderProfileButton';
import { MissingPart } from '../MissingPart';
import { getNavigationSettings } from '../navigation';
import type { ShownContainer } from '../tabs';
import { HMTDebugScreen } from './HMTDebugScreen';

interface Props {
  HMTScreen?: ComponentType<ModuleScreenProps>;
  container?: ShownContainer;
  navigation: ScreenNavigation;
}

export default function HMTScreenHost({ HMTScreen, container, navigation }: Props) {
  const { navBarTintColor, navBarBackgroundColor } = useAppSelector(getNavigationSettings);
  const Screen = getDevSettings().isHMTDebugScreenEnabled ? HMTDebugScreen : HMTScreen;
  if (!Screen) return <MissingPart {...container} />;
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
