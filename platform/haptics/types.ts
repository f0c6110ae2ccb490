export type ImpactStrength = 'light' | 'medium' | 'heavy';
export type HapticNotice = 'success' | 'warning' | 'error';

/** Short vibrations that answer a touch. A phone that has none, or refuses, is no error. */
export interface Haptics {
  impact(strength: ImpactStrength): void;
  notify(kind: HapticNotice): void;
}
