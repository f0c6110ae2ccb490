// Holds a section back until the requests that it depends on are done.
import { type ComponentType, type ReactNode, useState } from 'react';
import type { ApiStatus } from '@/hmt/core/entities/status';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';
import { isFailure, isLoading } from './apiStatus';
import { FailureView } from './FailureView';

interface Props {
  status?: ApiStatus;
  /** Used instead of `status`, even if it is empty. */
  statuses?: readonly ApiStatus[];
  /** A function is only called once the section may show. */
  children: ReactNode | (() => ReactNode);
  onRetry?: () => void;
  LoadingComponent?: ComponentType<{ size?: 'large' }>;
  FailureComponent?: ComponentType<{ onRetry?: () => void }>;
  /** Shows the section whatever the statuses. */
  forceRender?: boolean;
  /** Shows the loading component even after the section was shown. */
  forceLoading?: boolean;
}

/** Once the section was shown it stays, whatever becomes of later requests. */
export function ApiStatusGate({
  status,
  statuses = status ? [status] : [],
  children,
  onRetry,
  LoadingComponent = LoadingIndicator,
  FailureComponent = FailureView,
  forceRender = false,
  forceLoading = false,
}: Props) {
  const [wasShown, setWasShown] = useState(false);
  if (forceLoading) return <LoadingComponent />;
  const canShow = forceRender || wasShown;
  if (!canShow && statuses.some(isLoading)) return <LoadingComponent size="large" />;
  if (!canShow && statuses.some(isFailure)) return <FailureComponent onRetry={onRetry} />;
  if (!wasShown) setWasShown(true);
  return typeof children === 'function' ? children() : children;
}
