// The app loads its developer settings before anything else, and so do its tests.
import { loadDevSettings } from './app/core/config/devSettings';

module.exports = loadDevSettings;
