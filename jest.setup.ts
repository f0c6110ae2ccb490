// Jest setup: loads the developer settings first, as the app does.
import { loadDevSettings } from './app/core/config/devSettings';

module.exports = loadDevSettings;
