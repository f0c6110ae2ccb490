// Lazy-loads an illustration, so that one shared by several screens stays out of the start-up bundle.
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { lazyValue } from '@/app/core/lazy/lazyValue';

interface Props {
  appPrimaryColor: string;
  size: number;
}

/** An illustration that is fetched when it is first shown, and keeps its square until then. */
export function lazyIllustration(
  load: () => Promise<{ default: ComponentType<Props> }>,
): ComponentType<Props> {
  const { useValue } = lazyValue(load);
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each picture, when its screen's code loads
  return function LazyIllustration(props) {
    const Illustration = useValue()?.default;
    return Illustration ? (
      <Illustration {...props} />
    ) : (
      <View style={{ width: props.size, height: props.size }} />
    );
  };
}
