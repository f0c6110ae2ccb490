// API client that tells the church's server this device's campus.

import { ApiService } from '@/app/services/ApiService';
import { Storage } from '@/platform/keyValue/keys';

/** Of several registrations on their way only the newest says whether the device is registered. */
let newest = 0;

export class CampusService extends ApiService {
  /** Does nothing once a registration has succeeded. */
  async attemptCampusRegistration(campusUuid?: string | null): Promise<void> {
    if (!campusUuid || (await this.storage.getItem(Storage.HAS_REGISTERED_CAMPUS))) return;
    await this.setDeviceCampus(campusUuid);
  }

  /** Never rejects. One that fails is attempted again. */
  async setDeviceCampus(campusUuid: string): Promise<void> {
    newest += 1;
    const own = newest;
    try {
      if (!(await this.getTenantId())) {
        throw new Error('Cannot register device campus without an active tenant.');
      }
      await this.storage.removeItem(Storage.HAS_REGISTERED_CAMPUS);
      const url = await this.createUrl(this.getDeviceEndpoint, '/register_campus');
      const { status } = await this.put(url, { campus: campusUuid });
      if (status === 200 && own === newest) await this.storage.setItem(Storage.HAS_REGISTERED_CAMPUS, 'true');
    } catch (error) {
      console.warn('The campus of this device is not registered', error);
    }
  }
}
