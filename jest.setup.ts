// Jest setup: loads the developer settings first, as the app does.
import { loadDevSettings } from './app/core/config/devSettings';

// React Native's mock keeps a record of each call, and React asks for the time at every step of a render.
performance.now = Date.now;

// React Native's mock has a frame each millisecond, and each frame of an animation renders.
global.requestAnimationFrame = callback => Number(setTimeout(() => callback(Date.now()), 16));

module.exports = loadDevSettings;
