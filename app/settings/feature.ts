import type { Feature } from '../shell/feature';
import { SettingsScreen } from './SettingsScreen';

export const settingsFeature: Feature = { screens: { SettingsScreen } };
