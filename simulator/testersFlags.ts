// Reads and writes feature flag overrides, in the same storage as the app's developer settings.
import { keyValue } from '@/platform/keyValue';

/**
 * The overrides are one entry, `featureFlagOverrides`, of a JSON object stored under this key.
 * Writing therefore reads the object first and replaces just that entry, which keeps the other
 * settings.
 */
const key = 'dev_settings';

async function readSettings(): Promise<Record<string, unknown>> {
  try {
    const settings: unknown = JSON.parse((await keyValue.getItem(key)) ?? '{}');
    // Valid JSON such as `null` or `5` also counts as no settings.
    return typeof settings === 'object' && settings !== null ? { ...settings } : {};
  } catch (error) {
    console.warn(`"${key}" can't be read`, error);
    return {};
  }
}

export async function readFlags(): Promise<Record<string, boolean>> {
  const { featureFlagOverrides } = await readSettings();
  return { ...(featureFlagOverrides as Record<string, boolean> | undefined) };
}

export async function writeFlags(flags: Record<string, boolean>): Promise<void> {
  await keyValue.setItem(key, JSON.stringify({ ...(await readSettings()), featureFlagOverrides: flags }));
}
