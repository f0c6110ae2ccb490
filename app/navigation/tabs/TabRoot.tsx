// Every screen in a tab that shows content. It opens more of it in its own stack.
import { useState } from 'react';
import { getIsProfileEnabled } from '../../design/church/settingsSlice';
import { useAppSelector } from '../../shell/hooks';
import { shouldShowMyList } from '../../tenant/entitlements';
import type { ScreenNavigation } from '../containerProps';
import { ContentNavigator } from '../openContent';
import type { ShownContainer } from '../tabs';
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
