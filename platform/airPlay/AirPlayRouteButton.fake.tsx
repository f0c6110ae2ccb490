// Fake AirPlay button for tests: a press chooses a speaker.
import { Pressable } from 'react-native';
import { fakeAirPlay } from './index.fake';
import type { AirPlayRouteButtonProps } from './types';

export const AirPlayRouteButton = ({ style }: AirPlayRouteButtonProps) => (
  <Pressable
    role="button"
    aria-label="AirPlay"
    style={style}
    onPress={() => fakeAirPlay.choose('Kitchen speaker')}
  />
);
