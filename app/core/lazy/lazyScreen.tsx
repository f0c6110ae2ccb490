// A lazy-loaded screen inside a tab. Offline it shows a spinner and keeps trying; its header lets the user leave.
import { type ComponentType, type FunctionComponent, useContext } from 'react';
import { useTimeout } from '@/lib/hooks/useTimeout';
import { createLoader, type Load, type Loader, useLoader } from '@/lib/loader';
import { LazyFallbacksContext } from './fallbacks';

export type LazyComponent<Props> = FunctionComponent<Props> & Loader<ComponentType<Props>>;

const retryDelay = 3000;

export function lazyScreen<Props extends object>(load: Load<ComponentType<Props>>): LazyComponent<Props> {
  const loader = createLoader(load);

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, at module level
  function LazyScreen(props: Props) {
    const { Loading } = useContext(LazyFallbacksContext);
    const { value: Screen, hasFailed, retry } = useLoader(loader);
    useTimeout(retry, retryDelay, hasFailed);
    return Screen ? <Screen {...props} /> : <Loading />;
  }

  return Object.assign(LazyScreen, loader);
}
