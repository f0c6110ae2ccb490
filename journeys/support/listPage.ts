// Entry of the list test page: loads the developer settings before importing the app's modules.
import { loadDevSettings } from '@/app/core/config/devSettings';

loadDevSettings().then(() => import('./listScreens'));
