// A lazy-loaded modal. It has no header to leave by, so a failed load shows an error; the next opening tries again.
import { type ComponentType, useContext, useEffect } from 'react';
import { createLoader, type Load, useLoader } from '@/lib/loader';
import { launchScreen } from '@/platform/launchScreen';
import { LazyFallbacksContext } from './fallbacks';
import type { LazyComponent } from './lazyScreen';

export interface ModalProps {
  navigation: { canGoBack(): boolean; goBack(): void };
}

export function lazyModal<Props extends object>(
  load: Load<ComponentType<Props>>,
): LazyComponent<Props & ModalProps> {
  const loader = createLoader<ComponentType<Props & ModalProps>>(
    load as Load<ComponentType<Props & ModalProps>>,
  );

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each modal, at module level
  function LazyModal(props: Props & ModalProps) {
    const { Failure } = useContext(LazyFallbacksContext);
    const { value: Modal, hasFailed, retry } = useLoader(loader);
    useEffect(() => {
      if (Modal || hasFailed) launchScreen.hide();
    }, [Modal, hasFailed]);
    if (Modal) return <Modal {...props} />;
    const { navigation } = props;
    // As the app's first screen it has nothing to go back to.
    return hasFailed ? (
      <Failure onOk={() => (navigation.canGoBack() ? navigation.goBack() : retry())} />
    ) : null;
  }

  return Object.assign(LazyModal, loader);
}
