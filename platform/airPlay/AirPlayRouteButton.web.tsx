// The AirPlay button in a browser: it opens the simulated phone's route picker.
import { useSyncExternalStore } from 'react';
import { DevicePickerButton } from '@/platform/simulated/DevicePickerButton';
import { phone } from '@/platform/simulated/phone';
import type { AirPlayRouteButtonProps } from './types';

export function AirPlayRouteButton({ style, color, activeColor }: AirPlayRouteButtonProps) {
  const speaker = useSyncExternalStore(phone.subscribe, () => phone.state.airPlaySpeaker);
  return (
    <DevicePickerButton
      kind="airPlay"
      label={speaker ? `AirPlay, ${speaker}` : 'AirPlay'}
      color={speaker ? activeColor : color}
      style={style}
    >
      <path d="M5 18a9.5 9.5 0 1 1 14 0M7.8 15a5.5 5.5 0 1 1 8.4 0" />
      <path d="m12 15 5 6H7z" fill={speaker ? 'currentColor' : 'none'} />
    </DevicePickerButton>
  );
}
