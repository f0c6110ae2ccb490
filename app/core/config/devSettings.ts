// Developer settings for non-production builds. Read once at start-up; saved changes apply from the next
// start.
import { keyValue } from '@/platform/keyValue';
import { isProductionBuild } from './environment';

export interface DevSettings {
  /** Connection to a desktop tool that mirrors state, actions and events. */
  inspector: {
    isEnabled?: boolean;
    host?: string | null;
    isLoggingNavigation?: boolean;
    isLoggingAnalytics?: boolean;
    isPreservingLog?: boolean;
  };
  isSagaBreadcrumbDisabled: boolean;
  isCatalogueEnabled: boolean;
  isHMTDebugScreenEnabled: boolean;
  bundleOverrideVersion: string | null;
  bundleOverrideBranch: string | null;
  bundleOverrideTime: string | null;
  featureFlagOverrides: Record<string, boolean>;
  isTesterMenuEnabled: boolean;
}

const storageKey = 'dev_settings';

const defaults: DevSettings = {
  inspector: {
    isEnabled: false,
    host: null,
    isLoggingNavigation: false,
    isLoggingAnalytics: false,
    isPreservingLog: false,
  },
  isSagaBreadcrumbDisabled: false,
  isCatalogueEnabled: false,
  isHMTDebugScreenEnabled: false,
  bundleOverrideVersion: null,
  bundleOverrideBranch: null,
  bundleOverrideTime: null,
  featureFlagOverrides: {},
  isTesterMenuEnabled: true,
};

const isSwitch = (value: unknown) => typeof value === 'boolean';
const isTextOrNull = (value: unknown) => value === null || typeof value === 'string';
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const fits: Record<keyof DevSettings, (value: unknown) => boolean> = {
  inspector: value =>
    isRecord(value) &&
    Object.entries(value).every(([name, member]) =>
      name === 'host' ? isTextOrNull(member) : isSwitch(member),
    ),
  isSagaBreadcrumbDisabled: isSwitch,
  isCatalogueEnabled: isSwitch,
  isHMTDebugScreenEnabled: isSwitch,
  bundleOverrideVersion: isTextOrNull,
  bundleOverrideBranch: isTextOrNull,
  bundleOverrideTime: isTextOrNull,
  featureFlagOverrides: value => isRecord(value) && Object.values(value).every(isSwitch),
  isTesterMenuEnabled: isSwitch,
};

let loaded: DevSettings | undefined;

/**
 * Reads the settings for this run. It never fails: what can't be read or doesn't fit gets its default.
 * Settings that are given, as JSON, hold instead of those that are stored.
 */
export async function loadDevSettings(given?: string): Promise<void> {
  loaded = isProductionBuild() ? defaults : await readDevSettings(given);
}

async function readDevSettings(given?: string): Promise<DevSettings> {
  try {
    const text = given ?? (await keyValue.getItem(storageKey));
    return text ? withDefaults(JSON.parse(text)) : defaults;
  } catch (error) {
    console.warn('The developer settings could not be read', error);
    return defaults;
  }
}

function withDefaults(stored: unknown): DevSettings {
  if (!isRecord(stored)) throw new TypeError('The stored developer settings are no record');
  const names = (Object.keys(fits) as (keyof DevSettings)[]).filter(name => name in stored);
  const unfit = names.filter(name => !fits[name](stored[name]));
  if (unfit.length > 0) console.warn(`Developer settings of a wrong type are ignored: ${unfit.join(', ')}`);
  const fitting = names.filter(name => !unfit.includes(name)).map(name => [name, stored[name]]);
  return { ...defaults, ...Object.fromEntries(fitting) };
}

export function getDevSettings(): DevSettings {
  if (!loaded) throw new Error('devSettings must be loaded before it can be used');
  return loaded;
}

export async function saveDevSettings(settings: DevSettings): Promise<void> {
  if (isProductionBuild()) return;
  try {
    await keyValue.setItem(storageKey, JSON.stringify(settings));
  } catch (error) {
    console.warn('The developer settings could not be saved', error);
  }
}
