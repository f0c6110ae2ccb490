// Fake cast button for tests: a press connects to the fake receiver, or disconnects from it.
import { Pressable } from 'react-native';
import { fakeCast } from './index.fake';
import type { CastButtonProps } from './types';

export const CastButton = ({ style }: CastButtonProps) => (
  <Pressable
    role="button"
    aria-label="Cast"
    style={style}
    onPress={() => (fakeCast.isConnected ? fakeCast.disconnect() : fakeCast.connect())}
  />
);
