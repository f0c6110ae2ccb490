// The contract of AirPlay: which devices the phone's sound goes to.
import type { StyleProp, ViewStyle } from 'react-native';

export interface AirPlayDevice {
  deviceName: string;
  /** "AirPlay" for an AirPlay device, "Speaker" for the built-in one. */
  portType: string;
}

export interface DeviceConnectedEvent {
  /** The outputs of the current audio route. */
  devices: AirPlayDevice[];
}

export interface AirPlay {
  /** False on Android. */
  isAvailable(): boolean;
  on(name: 'deviceConnected', listener: (event: DeviceConnectedEvent) => void): () => void;
  /** Reports the current route, and then each change of it. */
  startScan(): void;
  /** Ends the scan. The sound stays on its route. */
  disconnect(): void;
}

export interface AirPlayRouteButtonProps {
  style?: StyleProp<ViewStyle>;
  color: string;
  /** While the sound goes to an AirPlay device. */
  activeColor: string;
}
