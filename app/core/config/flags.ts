// Feature flag accessors. Outside production, testers can override individual flags.
import { getDevSettings } from './devSettings';
import { envFile, isProductionBuild } from './environment';
import {
  cat,
  development,
  type FeatureFlag,
  type FlagName,
  type FlagTable,
  production,
  sandbox,
} from './flagTables';

const tables: Record<string, FlagTable | undefined> = {
  '.env': development,
  '.env.cat': cat,
  '.env.sandbox': sandbox,
  '.env.production': production,
};

export const flagsForEnvironment = (file = envFile): FeatureFlag[] => (tables[file] ?? production).Features;

export type FlagAccessors = Record<FlagName, () => boolean>;

export function featureFlagAccessors(
  flags = flagsForEnvironment(),
  overrides = getDevSettings().featureFlagOverrides,
  isProduction = isProductionBuild(),
): FlagAccessors {
  const isEnabled = ({ name, enabled }: FeatureFlag) =>
    isProduction ? enabled : (overrides[name] ?? enabled);
  const accessors = flags.map(flag => {
    const value = isEnabled(flag);
    return [flag.name, () => value];
  });
  return Object.fromEntries(accessors);
}

/** The flags of this build. The developer settings must be loaded before this file is. */
export const featureFlags = featureFlagAccessors();

export const getFlags = (table: FlagTable): Record<string, boolean> =>
  Object.fromEntries(table.Features.map(({ name, enabled }) => [name, enabled]));

export const getProdFlags = () => getFlags(production);

/** No build loads its JavaScript from a development server on the device. */
export const serveBundlesFromLocalPackager = false;
