// Lazy-loads a modal when it is first shown. If loading fails (offline), the next opening retries.
import { type ComponentType, useEffect, useState } from 'react';
import { getFailureTexts } from '@/app/core/errors/failureTexts';
import { ErrorPopup } from '@/app/design/popups/ErrorPopup';
import { useTheme } from '@/app/design/theme/useTheme';
import { useMount } from '@/lib/hooks/useMount';
import { launchScreen } from '@/platform/launchScreen';

export interface ModalProps {
  navigation: { canGoBack(): boolean; goBack(): void };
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
    const load = () => {
      show({});
      preload().then(
        () => show({ Modal: loaded }),
        () => show({ hasFailed: true }),
      );
    };
    useMount(() => {
      if (!loaded) load();
    });
    useEffect(() => {
      if (shown.Modal || shown.hasFailed) launchScreen.hide();
    }, [shown]);
    if (shown.Modal) return <shown.Modal {...props} />;
    return shown.hasFailed ? (
      <ErrorPopup
        appPrimaryColor={primary.background}
        {...getFailureTexts(false)}
        // The app may have begun with it.
        onOk={() => (props.navigation.canGoBack() ? props.navigation.goBack() : load())}
      />
    ) : null;
  }

  return Object.assign(LazyModal, { preload });
}
