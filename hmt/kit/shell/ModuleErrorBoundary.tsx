// Names the module in the errors of its screens. The host's error boundary reports them and shows its error screen.
import { PureComponent, type ReactNode } from 'react';
import { ChainedError, getErrorInfo } from '@/lib/errors/chainedError';

interface Props {
  children?: ReactNode;
  /** The module's name in crash reports. Of nested boundaries, the innermost one counts. */
  module: string;
  /** Further props are shown on the error screen. */
  [errorUIValue: string]: unknown;
}

export class ModuleErrorBoundary extends PureComponent<Props, { failure?: { error: unknown } }> {
  override state: { failure?: { error: unknown } } = {};

  static getDerivedStateFromError = (error: unknown) => ({ failure: { error } });

  override render() {
    const { children, module, ...errorUIValues } = this.props;
    const { failure } = this.state;
    if (!failure) return children;
    const { error: cause } = failure;
    const inner = getErrorInfo(cause) as { module?: string; errorUIValues?: object };
    const info = {
      module: inner.module || module,
      errorUIValues: { ...errorUIValues, ...inner.errorUIValues },
    };
    const message = cause instanceof Error && !(cause instanceof ChainedError) ? cause.message : '';
    throw new ChainedError({ info, cause }, message);
  }
}
