import type { Feature } from '@/app/shell/feature';
import { SettingsScreen } from './SettingsScreen';

export const settingsFeature: Feature = { screens: { SettingsScreen } };
