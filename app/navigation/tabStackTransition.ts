// The push and pop transition of a tab's stack.
import {
  type StackNavigationOptions,
  type TransitionPreset,
  TransitionPresets,
} from '@react-navigation/stack';
import { Easing } from 'react-native';
import { SKIP_TRANSITION } from '@/app/navigation/openContent';
import { DeviceUtil } from '@/platform/device';

type Transition = TransitionPreset & Pick<StackNavigationOptions, 'animation'>;

/** In a browser the library only moves what has the name of its animation. */
const preset: Transition =
  DeviceUtil.os === 'ios'
    ? { ...TransitionPresets.SlideFromRightIOS, animation: 'slide_from_right' }
    : { ...TransitionPresets.FadeFromBottomAndroid, animation: 'fade_from_bottom' };

/** The screen is simply there; it still goes like the others. */
const atOnce: Transition = {
  ...preset,
  transitionSpec: {
    ...preset.transitionSpec,
    open: { animation: 'timing', config: { duration: 0, easing: Easing.step1 } },
  },
};

export function tabStackTransition({ route }: { route: { params?: object } }): StackNavigationOptions {
  const { openKey = '' } = (route.params ?? {}) as { openKey?: string };
  return openKey.startsWith(SKIP_TRANSITION) ? atOnce : preset;
}
