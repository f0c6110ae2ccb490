// Native implementation of the shell. Only the built-in bundle runs, unless the build has an update service.
import { reloadAppAsync } from 'expo';
import * as Application from 'expo-application';
import { File } from 'expo-file-system';
import * as Updates from 'expo-updates';
import { expo } from '@/app.json';
import { packageFolder } from '@/platform/files/nativeFolders';
import { createUpdatedBundles } from './createUpdatedBundles';
import type { ShellBridge } from './types';

const version = Application.nativeApplicationVersion ?? expo.version;

export const envFile = process.env.EXPO_PUBLIC_ENV_FILE ?? '.env.production';

export const Shell: ShellBridge = {
  appVersion: version,
  shellVersion: version,
  currentBundle: version,
  appScheme: expo.scheme,
  applicationId: Application.applicationId ?? expo.slug,
  mobileApiBaseUrl: (process.env.EXPO_PUBLIC_API_URL || 'http://localhost:8420').replace(/\/+$/, ''),
  buildUUID: Application.nativeBuildVersion ?? version,
  // An app that brings a church's content along is that church's own.
  isMultiTenant: !new File(`${packageFolder}/platform.sqlite`).exists,
  shellCapabilityVersion: '21',
  hasImagesInBundles: true,

  currentBundleAsync: async () => '',
  installBundleAsync: async () => {
    throw Object.assign(new Error('This app runs no downloaded bundles'), { attributes: {}, metrics: {} });
  },
  markBundleAsCurrent: () => {},
  reloadBundle: () => {
    reloadAppAsync('The app asked for it').catch(error => console.error('The app could not restart', error));
  },
  invalidateBundle: () => {},
  validateBundle: () => {},
  ...(Updates.isEnabled && createUpdatedBundles(Updates, version)),
};
