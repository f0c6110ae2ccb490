// The cast button in a browser: it opens the simulated phone's device picker.
import { useSyncExternalStore } from 'react';
import { DevicePickerButton } from '@/platform/simulated/DevicePickerButton';
import { phone } from '@/platform/simulated/phone';
import type { CastButtonProps } from './types';

export function CastButton({ style, tintColor }: CastButtonProps) {
  const isCasting = useSyncExternalStore(phone.subscribe, () => phone.state.isCasting);
  return (
    <DevicePickerButton
      kind="cast"
      label={isCasting ? 'Cast, connected' : 'Cast'}
      color={tintColor}
      style={style}
    >
      <path d="M2 7.5V5a1 1 0 0 1 1-1h18a1 1 0 0 1 1 1v14a1 1 0 0 1-1 1h-7.5M2 11.5a8.5 8.5 0 0 1 8.5 8.5M2 15.5A4.5 4.5 0 0 1 6.5 20M2 19.5l.5.5" />
      {isCasting && <path d="M6 8h12v8h-4.5A13 13 0 0 0 6 8.5z" fill="currentColor" stroke="none" />}
    </DevicePickerButton>
  );
}
