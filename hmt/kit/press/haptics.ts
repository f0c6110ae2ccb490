// Haptic feedback. Nothing has to wait for it.
import { haptics } from '@/platform/haptics';
import type { ImpactStrength } from '@/platform/haptics/types';

export const hapticImpact = (strength: ImpactStrength = 'medium') => haptics.impact(strength);
export const hapticImpactLight = () => haptics.impact('light');
export const hapticImpactMedium = () => haptics.impact('medium');
export const hapticNotificationSuccess = () => haptics.notify('success');
export const hapticNotificationWarning = () => haptics.notify('warning');
export const hapticNotificationError = () => haptics.notify('error');
