// Mirrors the app in the desktop inspector.
import type { Action } from '@reduxjs/toolkit';
import { getDevSettings } from '@/app/core/config/devSettings';
import type { Inspector } from '@/app/core/devTools';
import { developer } from '@/platform/developer';
import { createConnection } from './createConnection';
import { runCustomCommand } from './runCustomCommand';
import { createSagaMonitor } from './sagaMonitor';
import { withoutSecrets } from './withoutSecrets';

const previewLength = 200;

export function getInspectorUrl(host?: string | null): string {
  if (!host) return developer.inspectorUrl;
  return `http://${host.includes(':') ? host : `${host}:8420`}`;
}

export function createInspector(): Inspector {
  const { host, isLoggingAnalytics, isLoggingNavigation, isPreservingLog } = getDevSettings().inspector;
  const { show, connect } = createConnection(getInspectorUrl(host));
  const isLogging = { analytics: isLoggingAnalytics, navigation: isLoggingNavigation };

  return {
    middleware: () => next => action => {
      const { type, ...content } = withoutSecrets(action as Action);
      show({ name: type, preview: JSON.stringify(content).slice(0, previewLength), value: content });
      return next(action);
    },
    sagaMonitor: createSagaMonitor(entry => show(withoutSecrets(entry))),
    connect(runSaga, getState) {
      void connect({
        getState,
        runCommand: text => void runSaga(runCustomCommand, text, show),
        shouldClear: !isPreservingLog,
      });
    },
    display: (kind, entry) => isLogging[kind] && show(withoutSecrets(entry)),
  };
}
