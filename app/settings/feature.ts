import type { Feature } from '@/app/core/store/feature';
import { SettingsScreen } from './SettingsScreen';

export const settingsFeature: Feature = { screens: { SettingsScreen } };
