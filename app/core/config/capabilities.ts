// Capabilities of the native shell that hosts the bundle, and the features that depend on them.
import { DeviceUtil } from '@/platform/device';
import { getShellCapabilityVersion } from './environment';
import { type FlagAccessors, featureFlags } from './flags';

/** The lowest capability version of the host that has the capability. */
export const ShellCapability = {
  INITIAL: 16,
  BARCODE_SCANNER: 17,
  DARK_MODE: 18,
  PDF_VIEWER: 19,
  EXOPLAYER_BUGGY_DO_NOT_USE: 20,
  EXOPLAYER: 21,
} as const;

type ShellCapabilities = Record<keyof typeof ShellCapability, () => boolean>;

export const getShellCapabilities = (version: number): ShellCapabilities => {
  const accessors = Object.entries(ShellCapability).map(([name, level]) => [name, () => version >= level]);
  return Object.fromEntries(accessors);
};

export const shellCapabilities = getShellCapabilities(getShellCapabilityVersion());

interface Phone {
  os: 'android' | 'ios';
  /** Android's API level, or the major version of iOS. */
  osVersion: number;
}

export function getSupportedFeatures(
  flags: Pick<FlagAccessors, 'DARK_MODE' | 'VIDEO_PLAYER' | 'SVG_ICON_FONT'>,
  capabilities: ShellCapabilities,
  { os, osVersion }: Phone,
) {
  const isAndroid = os === 'android';
  const hasDarkAppearance = osVersion >= (isAndroid ? 29 : 13);
  const canPlayVideo = isAndroid ? capabilities.EXOPLAYER() : osVersion >= 14;
  return {
    DARK_MODE: () => flags.DARK_MODE() && capabilities.DARK_MODE() && hasDarkAppearance,
    GIVING_STATEMENTS: capabilities.PDF_VIEWER,
    PDF_VIEWER: capabilities.PDF_VIEWER,
    VIDEO_PLAYER: () => flags.VIDEO_PLAYER() && canPlayVideo,
    SVG_ICON_FONT: () => flags.SVG_ICON_FONT() && isAndroid,
  };
}

export const supportedFeatures = getSupportedFeatures(featureFlags, shellCapabilities, DeviceUtil);
