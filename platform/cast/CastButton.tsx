// The cast sender's own button, which opens its device picker.
import { StyleSheet } from 'react-native';
import { CastButton as NativeCastButton } from 'react-native-google-cast';
import { nativeCast } from './nativeCast';
import type { CastButtonProps } from './types';

export const CastButton = ({ style, tintColor }: CastButtonProps) =>
  nativeCast && <NativeCastButton style={{ ...StyleSheet.flatten(style), tintColor }} />;
