// All features of the app. A new one is added here, and nowhere else.
import { designFeature } from '../../design/feature';
import { mediaFeature } from '../../media/feature';
import { servicesFeature } from '../../services/feature';
import type { Feature } from '../feature';
import { global } from '../global';

export const features: Feature[] = [{ slices: { global } }, designFeature, servicesFeature, mediaFeature];
