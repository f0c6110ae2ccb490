// The route component of every content screen in a tab. Further content is pushed onto the tab's stack.
import { useState } from 'react';
import { useAppSelector } from '@/app/core/store/hooks';
import { getIsProfileEnabled } from '@/app/design/church/settingsSlice';
import { ContentNavigator } from '@/app/navigation/openContent';
import type { ScreenNavigation } from '@/app/navigation/routes';
import type { ShownContainer } from '@/app/navigation/tabs';
import { shouldShowMyList } from '@/app/tenant/entitlements';
import { ContainerSwitch } from './ContainerSwitch';

interface Props {
  navigation: ScreenNavigation;
  route: { name: string; params?: object };
}

export interface ContentScreenParams {
  container: ShownContainer;
  testID?: string;
}

export function TabRoot({ navigation, route }: Props) {
  const { container, testID } = route.params as ContentScreenParams;
  const profile = {
    isProfileEnabled: useAppSelector(getIsProfileEnabled),
    shouldShowMyList: useAppSelector(shouldShowMyList),
  };
  const [content] = useState(() => new ContentNavigator(navigation, profile));
  return (
    <ContainerSwitch
      container={container}
      open={(opened, skipTransition) => content.open(route.name, opened, skipTransition)}
      navigation={navigation}
      testID={testID && `${testID}-content`}
    />
  );
}
