// Slice of the device info that each sign-in sends.
import { call, type SagaGenerator } from 'typed-redux-saga';
import { createRoutine, createRoutineReducer, type RoutineState } from '@/app/core/routines/routine';
import { watchRoutine } from '@/app/core/routines/watchRoutine';
import type { RootState } from '@/app/core/store/state';
import { DeviceUtil, deviceFacts } from '@/platform/device';

/** Empty texts until they are gathered. */
export interface DeviceInfo {
  manufacturer: string;
  model: string;
  uniqueId: string;
  applicationName: string;
  applicationVersion: string;
  operatingSystem: string;
  operatingSystemVersion: string;
}

interface DeviceInfoState extends RoutineState {
  deviceInfo: DeviceInfo;
}

/**
 * Adds this slice to the app-wide state type, so selectors can read `state.deviceInfo` without the
 * store's module having to know of it.
 */
declare module '@/app/core/store/state' {
  interface RootState {
    deviceInfo: DeviceInfoState;
  }
}

/**
 * Keeps every field a text from the start, so readers of the slice need no null check before the
 * facts are there.
 */
export const emptyDeviceInfo: DeviceInfo = {
  manufacturer: '',
  model: '',
  uniqueId: '',
  applicationName: '',
  applicationVersion: '',
  operatingSystem: '',
  operatingSystemVersion: '',
};

const initialState: DeviceInfoState = {
  deviceInfo: emptyDeviceInfo,
  error: null,
  loading: false,
};

export const gatherDeviceInfoRoutine = createRoutine<void, DeviceInfo>('device_info/GATHER_DEVICE_INFO');

export const deviceInfo = createRoutineReducer({
  routine: gatherDeviceInfoRoutine,
  initialState,
  // Clears the last error but leaves `deviceInfo` alone, so facts from an earlier round stay
  // readable while a new one runs and after it fails.
  onTrigger: () => ({ error: null }),
  onSuccess: (_, gathered) => ({ deviceInfo: gathered }),
});

export const getDeviceInfo = (state: RootState) => state.deviceInfo.deviceInfo;

/**
 * Reads the platform directly and not the state, so it has an answer even before anything was
 * gathered.
 */
export const getOperatingSystem = () => DeviceUtil.os;

/**
 * Asks for one fact after the other. If one call throws, nothing is returned, so the slice never
 * holds a half-filled set.
 */
function* gatherDeviceInfo(): SagaGenerator<DeviceInfo> {
  return {
    manufacturer: yield* call(deviceFacts.manufacturer),
    model: yield* call(deviceFacts.model),
    uniqueId: yield* call(deviceFacts.uniqueId),
    applicationName: yield* call(deviceFacts.applicationName),
    applicationVersion: yield* call(deviceFacts.applicationVersion),
    operatingSystem: getOperatingSystem(),
    operatingSystemVersion: yield* call(deviceFacts.systemVersion),
  };
}

/**
 * Ties the trigger to the gathering; dispatching the routine has no facts to offer until this saga
 * runs.
 */
export function* deviceInfoSaga(): SagaGenerator<void> {
  yield* watchRoutine({ routine: gatherDeviceInfoRoutine, saga: gatherDeviceInfo });
}
