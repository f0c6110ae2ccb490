// Reads the device's position if the permission is already granted. Never prompts.

import { featureFlags } from '@/app/core/config/flags';
import { position } from '@/platform/position';
import type { LocationPermission, Position, PositionOptions } from '@/platform/position/types';

const defaults: PositionOptions = { enableHighAccuracy: false, timeout: 20000, maximumAge: 10000 };

const mayLook = (permission: LocationPermission) =>
  featureFlags.ANDROID_12_UPGRADE() ? permission === 'granted' : permission !== 'undetermined';

export const locationService = {
  /** Calls neither function without the permission, else resolves once one of them has finished. */
  async getCurrentPosition(
    onSuccess: (position: Position) => unknown,
    onError: (error: unknown) => unknown = () => {},
    options: Partial<PositionOptions> = {},
  ): Promise<void> {
    try {
      if (!mayLook(await position.permission())) return;
    } catch (error) {
      console.warn("The location permission couldn't be read", error);
      return;
    }
    await new Promise(resolve =>
      position.current(
        found => resolve(onSuccess(found)),
        error => resolve(onError(error)),
        { ...defaults, ...options },
      ),
    );
  },
};
