import LottieView from 'lottie-react-native';
import type { Ref } from 'react';
import type { LottieComponent } from './types';

export const Lottie: LottieComponent = ({ ref, ...props }) => (
  <LottieView {...props} ref={ref as Ref<LottieView>} />
);
