// Lazy-loads the app's main bundle once start-up preparation has finished.
import { type ComponentType, useLayoutEffect, useState } from 'react';
import { initRaygun } from '@/app/core/errors/initRaygun';
import { crash } from '@/platform/crash';
import type { LaunchProps } from '@/platform/launch/types';
import { Spinner } from '@/platform/launchScreen/Spinner';
import { NotLoaded } from './StartupStates';

interface Props extends LaunchProps {
  load(): Promise<{ default: ComponentType<LaunchProps> }>;
}

export function RootLoader({ load, ...launchProps }: Props) {
  const [attempt, setAttempt] = useState(1);
  const [failedAttempt, setFailedAttempt] = useState(0);
  const [root, setRoot] = useState<{ Root: ComponentType<LaunchProps> }>();

  // Like the gate before it, without waiting for a frame.
  useLayoutEffect(() => {
    load().then(
      module => setRoot({ Root: module.default }),
      error => {
        crash.send(error, { tags: ['START'] });
        initRaygun();
        setFailedAttempt(attempt);
      },
    );
  }, [load, attempt]);

  if (root) return <root.Root {...launchProps} />;
  if (failedAttempt === attempt) return <NotLoaded onTryAgain={() => setAttempt(attempt + 1)} />;
  return <Spinner />;
}
