import type { Feature } from '@/app/core/store/feature';
import { dhsReducer } from './cards';
import { HomeScreen } from './home/HomeScreen';
import { ItemScreen } from './item/ItemScreen';

export const contentFeature: Feature = {
  slices: { dhs: dhsReducer },
  containers: { dynamic: HomeScreen, item: ItemScreen },
};
