// The system's AirPlay route picker. Android has none.
import { AirPlayRouteButton } from '@/platform/airPlay/AirPlayRouteButton';
import type { AirPlayRouteButtonProps } from '@/platform/airPlay/types';
import { DeviceUtil } from '@/platform/device';

export const AirplayButton = (props: AirPlayRouteButtonProps) =>
  DeviceUtil.os === 'ios' ? <AirPlayRouteButton {...props} /> : null;
