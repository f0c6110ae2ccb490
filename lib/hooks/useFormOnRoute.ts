import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { useStableCallback } from './useStableCallback';

/** Returns a function that ends it. */
type WatchForm = (isChanged: () => boolean, routeKey?: string) => () => void;

/** Lets `watchForm` know of the component's form, and of the route around it. */
export function useFormOnRoute(watchForm: WatchForm, isChanged: () => boolean): void {
  const routeKey = useContext(NavigationRouteContext)?.key;
  const isFormChanged = useStableCallback(isChanged);
  useEffect(() => watchForm(isFormChanged, routeKey), [watchForm, isFormChanged, routeKey]);
}
