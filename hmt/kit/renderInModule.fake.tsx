// Test setup: renders a component of the kit with the module's theme and a store of its own.
import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import type { ApiRequestConfig, ApiResult, ModuleApi } from '@/hmt/core/api/types';
import { defaultTheme, type ModuleTheme, ThemeContext } from '@/hmt/core/host/theme';
import { createModuleStore } from '@/hmt/core/store/createModuleStore';
import { ModuleStoreProvider } from '@/hmt/core/store/ModuleStoreProvider';
import type { ModuleState, ModuleStore } from '@/hmt/core/store/state';

interface Options {
  /** Answers the requests. Without it they all fail. */
  answer?: (request: ApiRequestConfig) => ApiResult;
  /** What the store holds at first. */
  state?: Partial<ModuleState>;
  theme?: Partial<ModuleTheme>;
}

const methods = ['get', 'post', 'put', 'delete'] as const;
const session = { orgKey: '', userKey: '', resets: 0, isRestored: true };

export function renderInModule(view: ReactElement, options: Options = {}) {
  const { answer = request => ({ error: new Error(request.url) as never }), state, theme } = options;
  const senders = methods.map(method => [
    method,
    async (url: string | ApiRequestConfig, rest?: object) =>
      answer(typeof url === 'string' ? { method, url, ...rest } : { method, ...url }),
  ]);
  const api = {
    ...Object.fromEntries(senders),
    request: async (request: ApiRequestConfig) => answer(request),
  };
  const store: ModuleStore = createModuleStore({
    apiFactory: () => api as ModuleApi,
    preloadedState: { session, ...state },
  }).store;
  const around = (inside: ReactElement) => (
    <ThemeContext value={{ ...defaultTheme, ...theme }}>
      <ModuleStoreProvider store={store}>{inside}</ModuleStoreProvider>
    </ThemeContext>
  );
  const { rerender, ...result } = render(around(view));
  return { ...result, store, rerender: (next: ReactElement) => rerender(around(next)) };
}
