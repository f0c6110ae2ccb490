// Typed access to a church's settings. A missing, empty or mistyped row falls back to its default.
import { defaultSettings } from './defaults';
import { settingChecks } from './settingTypes';

/** One row of the settings table in a church's content. */
export interface ContentSetting {
  /** A dotted key such as "app.profile.enabled". */
  id: string;
  val: string | null;
  /** "number", "array", "object", "boolean", "date" or "string". */
  val_type: string;
  enabled: boolean | number;
}

export type SettingRows = ReadonlyMap<string, ContentSetting>;

export interface SettingOverride {
  value: unknown;
  enabled: boolean;
}

const yes = ['true', 't', '1', 'on', 'yes'];

const faulty = new WeakSet<ContentSetting>();

/** Settings are read on every render, so a faulty row is reported once. */
export function warnOfFaultyRow(row: ContentSetting, fault: string) {
  if (faulty.has(row)) return;
  faulty.add(row);
  console.warn(`The setting "${row.id}" ${fault}`);
}

function parseJson(row: ContentSetting, text: string) {
  try {
    return JSON.parse(text);
  } catch {
    return warnOfFaultyRow(row, 'is no JSON');
  }
}

export class Settings {
  constructor(protected readonly rows: SettingRows = new Map()) {}

  getObject(key: string): ContentSetting | undefined {
    const row = this.rows.get(key);
    return row && this.isUsable(row) ? row : defaultSettings.get(key);
  }

  private isUsable(row: ContentSetting) {
    if (typeof row.val !== 'string' || !row.val) return false;
    const isRightType = settingChecks.get(row.id)?.(this.format(row)) ?? true;
    if (!isRightType) warnOfFaultyRow(row, 'has a value of the wrong type');
    return isRightType;
  }

  get(key: string): unknown {
    return this.format(this.getObject(key));
  }

  getEnabled(key: string): boolean {
    return Boolean(this.getObject(key)?.enabled);
  }

  getRaw(key: string) {
    return this.getObject(key);
  }

  getAllRaw() {
    return this.rows;
  }

  format(row?: ContentSetting): unknown {
    const text = row?.val ?? '';
    switch (row?.val_type) {
      case undefined:
        return undefined;
      case 'number':
        return Number.parseInt(text, 10);
      case 'array':
      case 'object':
        return parseJson(row!, text);
      case 'boolean':
        return yes.includes(text.toLowerCase());
      case 'date':
        return Math.floor(Date.parse(text) / 1000);
      default:
        return text;
    }
  }
}

/** A tester's overrides over a church's settings. */
export class OverriddenSettings extends Settings {
  constructor(
    rows: SettingRows,
    private readonly overrides: ReadonlyMap<string, SettingOverride>,
  ) {
    super(rows);
  }

  override get(key: string) {
    const override = this.overrides.get(key);
    return override ? override.value : super.get(key);
  }

  override getEnabled(key: string) {
    return this.overrides.get(key)?.enabled ?? super.getEnabled(key);
  }
}

/** The value where its row is switched on, else the fallback. */
export function getSetting<Value>(settings: Settings | undefined, key: string, fallback: Value): Value;
export function getSetting<Value>(settings: Settings | undefined, key: string): Value | undefined;
export function getSetting(settings: Settings | undefined, key: string, fallback?: unknown) {
  return settings?.getEnabled(key) ? settings.get(key) : fallback;
}
