// All features of the app. A new one is added here, and nowhere else.
import { contentFeature } from '../../content/feature';
import { designFeature } from '../../design/feature';
import { givingFeature } from '../../giving/feature';
import { mediaFeature } from '../../media/feature';
import { messagesFeature } from '../../messages/feature';
import { navigationFeature } from '../../navigation/feature';
import { profileFeature } from '../../profile/feature';
import { servicesFeature } from '../../services/feature';
import { settingsFeature } from '../../settings/feature';
import { tenantFeature } from '../../tenant/feature';
import { failureFeature } from '../failure/feature';
import type { Feature } from '../feature';
import { global } from '../global';
import { telemetryFeature } from '../telemetry/feature';

const reported: Feature[] = [
  { slices: { global } },
  designFeature,
  servicesFeature,
  tenantFeature,
  navigationFeature,
  contentFeature,
  messagesFeature,
  profileFeature,
  mediaFeature,
  givingFeature,
  settingsFeature,
  failureFeature,
];

export const features = [...reported, telemetryFeature(reported)];
