// A modal whose script loads when it is first shown. Without a connection that fails, and the next opening tries again.
import { type ComponentType, useState } from 'react';
import { useMount } from '../lists/useMount';
import { useTheme } from '../theme/useTheme';
import { ErrorPopup } from './ErrorPopup';

export interface ModalProps {
  navigation: { goBack(): void };
}

type Modal = ComponentType<ModalProps>;

/** `preload` is for whoever knows that the modal comes next. */
export function lazyModal(load: () => Promise<Modal>): Modal & { preload(): Promise<void> } {
  let loaded: Modal | undefined;
  const preload = async () => {
    loaded ??= await load();
  };

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each modal, when features are listed
  function LazyModal(props: ModalProps) {
    const { primary } = useTheme().themeColors;
    const [shown, show] = useState<{ Modal?: Modal; hasFailed?: boolean }>({ Modal: loaded });
    useMount(() => {
      if (loaded) return;
      preload().then(
        () => show({ Modal: loaded }),
        () => show({ hasFailed: true }),
      );
    });
    if (shown.Modal) return <shown.Modal {...props} />;
    return shown.hasFailed ? (
      <ErrorPopup
        appPrimaryColor={primary.background}
        header="No internet connection"
        message="Please check your connection and try again."
        onOk={() => props.navigation.goBack()}
      />
    ) : null;
  }

  return Object.assign(LazyModal, { preload });
}
