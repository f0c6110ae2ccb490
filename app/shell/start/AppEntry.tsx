// What the host asks for first: a spinner, until the app can be loaded.
import { type ComponentProps, useState } from 'react';
import { PromiseGate } from './PromiseGate';
import { prepareStart } from './prepareStart';
import { RootLoader } from './RootLoader';
import { Loading, OpenElsewhere } from './StartFaces';

const loadRoot = () => import('./AppRoot');

export function AppEntry({ load = loadRoot, ...props }: Partial<ComponentProps<typeof RootLoader>>) {
  const [isOpenElsewhere, setIsOpenElsewhere] = useState(false);
  return (
    <PromiseGate
      promise={() => prepareStart(() => setIsOpenElsewhere(true))}
      activityIndicator={isOpenElsewhere ? <OpenElsewhere /> : <Loading />}
    >
      <RootLoader load={load} {...props} />
    </PromiseGate>
  );
}
