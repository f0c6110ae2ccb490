import { StackActions } from '@react-navigation/native';
import { type ComponentType, useEffect } from 'react';
import { useAppSelector } from '@/app/core/store/hooks';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import type { RouteName, ScreenProps } from './routes';

/** Closes the screen as soon as nobody is signed in, in whichever tab it is: it is about the last user. */
export function membersOnly<Name extends RouteName>(
  Screen: ComponentType<ScreenProps<Name>>,
): ComponentType<ScreenProps<Name>> {
  return function MembersScreen(props) {
    const { navigation, route } = props;
    const signedIn = useAppSelector(isSignedIn);
    useEffect(() => {
      if (signedIn) return;
      // The screen may lie below another, or in a tab that isn't shown.
      navigation.dispatch({ ...StackActions.pop(), source: route.key, target: navigation.getState().key });
    }, [signedIn, navigation, route.key]);
    return signedIn ? <Screen {...props} /> : null;
  };
}
