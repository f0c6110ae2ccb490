// The app's top-level error boundary: reports uncaught errors, and shows the error screen after a fatal one.
import { Component, type ReactNode } from 'react';
import { isCATBuild, isProductionBuild } from '@/app/core/config/environment';
import { initRaygun } from '@/app/core/errors/initRaygun';
import { initDeviceUuid } from '@/app/core/initDeviceUuid';
import { getErrorInfo } from '@/lib/errors/chainedError';
import { sendManualRaygun } from '@/platform/crash/sendManualRaygun';
import { runtime } from '@/platform/runtime';
import { Shell } from '@/platform/shell';
import { ErrorScreen, type FailureFacts } from './ErrorScreen';

interface State extends FailureFacts {
  hasError: boolean;
}

function failedBy(error: unknown) {
  const { module, errorUIValues } = getErrorInfo(error) as FailureFacts;
  return { hasError: true, module, errorUIValues };
}

export class ErrorBoundary extends Component<{ children: ReactNode }, State> {
  static getDerivedStateFromError = failedBy;

  override state: State = { hasError: false };

  private lastReported: unknown;
  private namingPhone?: Promise<void>;

  override componentDidMount() {
    if (isProductionBuild() || isCATBuild()) {
      runtime.onUncaughtError((error, isFatal) => {
        this.report(error);
        if (!isFatal) return;
        this.setState(failedBy(error));
        this.releaseReports();
      });
    }
    this.namingPhone = initDeviceUuid().then(deviceUuid =>
      this.setState({ deviceUuid, bundleVersion: Shell.currentBundle }),
    );
  }

  override componentDidCatch(error: unknown) {
    this.report(error);
    this.releaseReports();
  }

  /** Reports wait for a step of the start to which the app may never have come. */
  private releaseReports() {
    this.namingPhone?.then(initRaygun);
  }

  /** A render error can arrive twice: from React and as an uncaught error. */
  private report(error: unknown) {
    if (error === this.lastReported) return;
    this.lastReported = error;
    const { module } = getErrorInfo(error);
    sendManualRaygun(error, module ? { tags: [`module-${module}`] } : {});
  }

  override render() {
    const { hasError, ...facts } = this.state;
    return hasError ? <ErrorScreen {...facts} restartApp={runtime.restart} /> : this.props.children;
  }
}
