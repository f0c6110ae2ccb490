// Font sizes in points, and font weights per platform.
import { DeviceUtil } from '@/platform/device';

const isAndroid = DeviceUtil.os === 'android';

/**
 * Android gets 700 for the three heaviest weights and semibold, since `getFontStyleForWeight`
 * throws there for 600, 800 and 900.
 */
export const Fonts = {
  size: {
    megaLargest: 40,
    ultraLargest: 30,
    largest: 26,
    extraLarger: 25,
    largerPlus: 24,
    larger: 22,
    largePlus: 20,
    large: 18,
    normal: 16,
    standard: 15,
    small: 14,
    smaller: 13,
    smallest: 12,
    tiny: 10,
  },
  weight: {
    thin: '100',
    extraLight: '200',
    light: '300',
    regular: '400',
    medium: '500',
    semibold: isAndroid ? '700' : '600',
    bold: '700',
    heavy: isAndroid ? '700' : '800',
    black: isAndroid ? '700' : '900',
  },
} as const;

/**
 * Follows the table above through `as const`. A new weight also needs an entry in both Android
 * tables of `fontStyles.ts`.
 */
export type FontWeight = (typeof Fonts.weight)[keyof typeof Fonts.weight] | 'normal' | 'bold';
