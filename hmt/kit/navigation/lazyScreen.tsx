// A lazy-loaded screen of a module stack. Offline it shows a spinner and keeps trying; its header lets the user leave.
import type { ComponentType } from 'react';
import { ModuleLoadingView } from '@/hmt/kit/display/ModuleLoadingView';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { useTimeout } from '@/lib/hooks/useTimeout';
import { createLoader, type Load, type Loader, useLoader } from '@/lib/loader';

export type LazyScreen = ComponentType & Loader<ComponentType>;

const RETRY_DELAY_MS = 3000;

export function lazyScreen(load: Load<ComponentType>): LazyScreen {
  const loader = createLoader(load);

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, at module level
  function Screen() {
    const { value: Loaded, hasFailed, retry } = useLoader(loader);
    useTimeout(retry, RETRY_DELAY_MS, hasFailed);
    if (Loaded) return <Loaded />;
    return (
      <>
        <ScreenHeader />
        <ModuleLoadingView />
      </>
    );
  }

  return Object.assign(Screen, loader);
}
