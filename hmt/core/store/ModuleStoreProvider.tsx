import { type ReactNode, useContext, useState } from 'react';
import { Provider } from 'react-redux';
import { ModuleStoreContext, useModuleSelector } from './context';
import { getDefaultStore } from './defaultStore';
import type { ModuleStore } from './state';

interface Props {
  children: ReactNode;
  /** For stories and tests. Providers below it use it too. */
  store?: ModuleStore;
}

/** Renders its children once the saved slices are restored. */
export function ModuleStoreProvider({ children, store }: Props) {
  const around = useContext(ModuleStoreContext);
  const [ownStore] = useState(() => store ?? around?.store ?? getDefaultStore());
  return (
    <Provider context={ModuleStoreContext} store={ownStore as never}>
      <Restored>{children}</Restored>
    </Provider>
  );
}

const Restored = ({ children }: { children: ReactNode }) =>
  useModuleSelector(({ session }) => session.isRestored) ? children : null;
