import { Analytics } from '@/app/core/analytics/analytics';
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';

interface Attributes {
  Type: 'Play' | 'Pause' | 'Stop' | 'SeekTo' | 'SetRate';
  UUID: string | null;
  Source: string;
  URL?: string;
  State?: string;
}

export const sendAudioAction = (attributes: Attributes, metrics?: { Position: number }) =>
  Analytics.saveEvent({ event: AnalyticsEventNames.AudioAction, attributes: { ...attributes }, metrics });
