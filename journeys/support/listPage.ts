// The app's parts can only be loaded once its developer settings are.
import { loadDevSettings } from '@/app/core/config/devSettings';

loadDevSettings().then(() => import('./listScreens'));
