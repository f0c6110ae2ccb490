// Hooks that watch where the phone's sound goes. Without AirPlay they do nothing.
import { useEffect, useEffectEvent, useRef } from 'react';
import { airPlay } from '@/platform/airPlay';
import type { DeviceConnectedEvent } from '@/platform/airPlay/types';

export function useAirPlayDeviceConnected(callback: (event: DeviceConnectedEvent) => void): void {
  const callLatest = useEffectEvent(callback);
  useEffect(() => {
    if (!airPlay.isAvailable()) return;
    const unsubscribe = airPlay.on('deviceConnected', event => callLatest(event));
    airPlay.startScan();
    return () => {
      airPlay.disconnect();
      unsubscribe();
    };
  }, []);
}

/** Calls back when the sound moves to an AirPlay device, but not if it was there from the start. */
export function useAirPlayStarted(callback: () => void): void {
  const wasOnAirPlay = useRef<boolean>(undefined);
  useAirPlayDeviceConnected(({ devices }) => {
    const isOnAirPlay = devices.some(({ portType }) => portType === 'AirPlay');
    if (isOnAirPlay && wasOnAirPlay.current === false) callback();
    wasOnAirPlay.current = isOnAirPlay;
  });
}
