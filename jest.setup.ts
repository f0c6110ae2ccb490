// Jest setup: loads the developer settings first, as the app does.
import { loadDevSettings } from './app/core/config/devSettings';

// React Native's mock keeps a record of each call, and React asks for the time at every step of a render.
performance.now = Date.now;

module.exports = loadDevSettings;
