// The entry component: shows a spinner until the app can be loaded.
import { useState } from 'react';
import type { LaunchProps } from '@/platform/launch/types';
import { Spinner } from '@/platform/launchScreen/Spinner';
import { loadRoot } from './loadRoot';
import { PromiseGate } from './PromiseGate';
import { prepareStart } from './prepareStart';
import { RootLoader } from './RootLoader';
import { OpenElsewhere } from './StartupStates';

export function AppEntry(props: LaunchProps) {
  const [isOpenElsewhere, setIsOpenElsewhere] = useState(false);
  return (
    <PromiseGate
      promise={() => prepareStart(() => setIsOpenElsewhere(true), props.launchArgs?.devSettings)}
      activityIndicator={isOpenElsewhere ? <OpenElsewhere /> : <Spinner />}
    >
      <RootLoader load={loadRoot} {...props} />
    </PromiseGate>
  );
}
