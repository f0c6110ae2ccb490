// Hosts the church-management module's screens and passes them what they need from the app.
import { useRoute } from '@react-navigation/native';
import { type ComponentType, useCallback, useContext, useEffect } from 'react';
import { getDevSettings } from '@/app/core/config/devSettings';
import { LazyFallbacksContext } from '@/app/core/lazy/fallbacks';
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import { useAppSelector } from '@/app/core/store/hooks';
import { LoadingView } from '@/app/design/basics/LoadingView';
import type { ModuleScreenProps } from '@/app/navigation/containerProps';
import { getNavigationSettings } from '@/app/navigation/navigation';
import type { ScreenNavigation } from '@/app/navigation/routes';
import type { ShownContainer } from '@/app/navigation/tabs';
import { lazyFallbacks } from '@/app/shell/navigators/lazyFallbacks';
import { EmptyContainersScreen } from '@/app/shell/navigators/tabs/EmptyContainersScreen';
import { HeaderProfileButtonContainer } from '@/app/shell/navigators/tabs/HeaderProfileButton';
import { StartModuleContext } from './StartModuleContext';
import { useHostHeader } from './useHostHeader';

const HMTDebugScreen = lazyScreen(async () => (await import('./HMTDebugScreen')).HMTDebugScreen);

function LoadingBelowHeader() {
  useHostHeader();
  return <LoadingView />;
}

/** The module renders its own headers. Until it is loaded, the app's header offers the way back. */
const fallbacks = { ...lazyFallbacks, Loading: LoadingBelowHeader };

function UnavailableBelowHeader() {
  useHostHeader();
  return <EmptyContainersScreen />;
}

interface Props {
  /** Absent when the church doesn't have it. */
  HMTScreen?: ComponentType<ModuleScreenProps>;
  container?: ShownContainer;
  navigation: ScreenNavigation;
}

export const HMTScreenHost = ({ HMTScreen, ...place }: Props) =>
  HMTScreen ? <ShownScreen HMTScreen={HMTScreen} {...place} /> : <UnavailableBelowHeader />;

function ShownScreen({ HMTScreen, container, navigation }: Required<Pick<Props, 'HMTScreen'>> & Props) {
  const { navBarTintColor, navBarBackgroundColor } = useAppSelector(getNavigationSettings);
  const startModule = useContext(StartModuleContext);
  useEffect(startModule, [startModule]);
  const { key } = useRoute();
  const renderProfileButton = useCallback(
    () => (
      <HeaderProfileButtonContainer
        tintColor={navBarTintColor}
        backgroundColor={navBarBackgroundColor}
        navigation={navigation}
      />
    ),
    [navBarTintColor, navBarBackgroundColor, navigation],
  );
  const Screen = getDevSettings().isHMTDebugScreenEnabled ? HMTDebugScreen : HMTScreen;
  return (
    <LazyFallbacksContext.Provider value={fallbacks}>
      <Screen
        isBackEnabled={navigation.getState().routes[0]?.key !== key}
        moduleName={container?.name ?? ''}
        renderProfileButton={renderProfileButton}
      />
    </LazyFallbacksContext.Provider>
  );
}
