import type { Feature } from '../shell/feature';
import { dhsReducer } from './cards';

export const contentFeature: Feature = { slices: { dhs: dhsReducer } };
