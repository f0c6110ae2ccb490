// The app loads its developer settings before anything else, and so do its tests.
import { loadDevSettings } from './app/shell/devSettings';

module.exports = loadDevSettings;
