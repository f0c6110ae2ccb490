// The views shown in place of a screen that isn't loaded. The shell provides them, since they need the design system.
import { type ComponentType, createContext } from 'react';

export interface LazyFallbacks {
  Loading: ComponentType;
  Failure: ComponentType<{ onOk(): void }>;
}

export const LazyFallbacksContext = createContext<LazyFallbacks>({
  Loading: () => null,
  Failure: () => null,
});
