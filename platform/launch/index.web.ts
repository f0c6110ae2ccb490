// Web implementation of launch: starts the app with the simulator's launch arguments.
import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { launchScreen } from '@/platform/launchScreen';
import { phone } from '@/platform/simulated/phone';
import type { Launch } from './types';
import './root.css';

export const launch: Launch = Root => {
  const { catalogue, state } = phone;
  if (catalogue) launchScreen.hide();
  registerRootComponent(() => createElement(Root, { launchArgs: state.launchArgs, catalogue }));
};
