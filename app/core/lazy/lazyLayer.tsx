// A lazy-loaded overlay, such as a banner or a bar. It renders nothing until it is loaded.
import type { ComponentType } from 'react';
import type { Load } from '@/lib/loader';
import type { LazyComponent } from './lazyScreen';
import { lazyValue } from './lazyValue';

export function lazyLayer<Props extends object>(load: Load<ComponentType<Props>>): LazyComponent<Props> {
  const { useValue, ...loader } = lazyValue(load);

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each layer, at module level
  function LazyLayer(props: Props) {
    const Layer = useValue();
    return Layer ? <Layer {...props} /> : null;
  }

  return Object.assign(LazyLayer, loader);
}
