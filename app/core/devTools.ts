// Registration of the developer tools. Only development and CAT builds contain them (app/settings/dev), so the rest
// of the app reaches them through here.
import type { Middleware } from '@reduxjs/toolkit';
import type { ComponentType, ReactNode } from 'react';
import type { SagaMiddleware, SagaMonitor } from 'redux-saga';
import type { Feature } from '@/app/core/store/feature';

/** A line in the desktop inspector, which opens to its value. */
export interface InspectorEntry {
  name: string;
  preview: string;
  value: unknown;
  /** Highlighted among the actions. */
  isImportant?: boolean;
  /** The URL of a picture. */
  image?: string;
}

/** Mirrors the app in the desktop inspector. */
export interface Inspector {
  middleware: Middleware;
  sagaMonitor: SagaMonitor;
  /** Begins to send entries, and runs the commands that arrive. */
  connect(runSaga: SagaMiddleware['run'], getState: () => unknown): void;
  display(kind: 'analytics' | 'navigation', entry: InspectorEntry): void;
}

export interface DevTools {
  /** Wraps the app: the tester menu is dragged in from its right edge. Absent when a tester has disabled it. */
  Drawer?: ComponentType<{ children: ReactNode }>;
  feature: Feature;
  /** The diagnostics screen's button that removes the drawer, or brings it back. Absent on an iPhone. */
  getTesterMenuSwitch(): { label: string; onPress(): void } | undefined;
  /** Absent until a tester enables it in a CAT build. */
  inspector?: Inspector;
}

let registeredTools: Partial<DevTools> = {};

/** Called before the store is created. */
export function registerDevTools(tools: DevTools): void {
  registeredTools = tools;
}

/** Empty in a production build. */
export const getDevTools = (): Partial<DevTools> => registeredTools;

/** Shows an entry in the inspector, if the tester has switched on logging of its kind. */
export const display: Inspector['display'] = (kind, entry) => registeredTools.inspector?.display(kind, entry);
