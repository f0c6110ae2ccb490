import { useEffect, useEffectEvent } from 'react';
import { airPlay } from '@/platform/airPlay';

/** Calls back when the sound moves to an AirPlay device, but not if it was there from the start. */
export function useAirPlayStarted(callback: () => void): void {
  const callLatest = useEffectEvent(callback);
  useEffect(() => {
    if (!airPlay.isAvailable()) return;
    let wasOnAirPlay: boolean | undefined;
    const unsubscribe = airPlay.on('deviceConnected', ({ devices }) => {
      const isOnAirPlay = devices.some(({ portType }) => portType === 'AirPlay');
      if (isOnAirPlay && wasOnAirPlay === false) callLatest();
      wasOnAirPlay = isOnAirPlay;
    });
    airPlay.startScan();
    return () => {
      airPlay.disconnect();
      unsubscribe();
    };
  }, []);
}
