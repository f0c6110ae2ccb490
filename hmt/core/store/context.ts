// The React context of the module's store. The host's own store stays in reach of the host's components.
import { createContext } from 'react';
import {
  createDispatchHook,
  createSelectorHook,
  createStoreHook,
  type ReactReduxContextValue,
} from 'react-redux';
import type { ModuleDispatch, ModuleState, ModuleStore } from './state';

export const ModuleStoreContext = createContext<ReactReduxContextValue<ModuleState> | null>(null);

export const useModuleSelector = createSelectorHook(ModuleStoreContext).withTypes<ModuleState>();

export const useModuleDispatch = createDispatchHook(ModuleStoreContext) as unknown as () => ModuleDispatch;

/** For what looks at the state now and then, and doesn't re-render when it changes. */
export const useModuleStore = createStoreHook(ModuleStoreContext) as unknown as () => ModuleStore;
