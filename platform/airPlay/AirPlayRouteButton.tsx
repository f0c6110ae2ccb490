// The system's AirPlay button, which opens its route picker. For iOS only.
import { VideoAirPlayButton } from 'expo-video';
import type { AirPlayRouteButtonProps } from './types';

export const AirPlayRouteButton = ({ style, color, activeColor }: AirPlayRouteButtonProps) => (
  <VideoAirPlayButton style={style} tint={color} activeTint={activeColor} prioritizeVideoDevices={false} />
);
