import { ImpactFeedbackStyle, impactAsync, NotificationFeedbackType, notificationAsync } from 'expo-haptics';
import type { Haptics } from './types';

const strengths = {
  light: ImpactFeedbackStyle.Light,
  medium: ImpactFeedbackStyle.Medium,
  heavy: ImpactFeedbackStyle.Heavy,
};

const kinds = {
  success: NotificationFeedbackType.Success,
  warning: NotificationFeedbackType.Warning,
  error: NotificationFeedbackType.Error,
};

const ignore = () => {};

export const haptics: Haptics = {
  impact: strength => void impactAsync(strengths[strength]).catch(ignore),
  notify: kind => void notificationAsync(kinds[kind]).catch(ignore),
};
