// API client that tells the church's server this device's campus.

import { ApiService } from '@/app/services/ApiService';
import { latestOnly } from '@/lib/async/latestOnly';
import { Storage } from '@/platform/keyValue/keys';

/** If registrations overlap, only the latest may mark the device as registered. */
const beginRegistration = latestOnly();

export class CampusService extends ApiService {
  /** Does nothing once a registration has succeeded. */
  async attemptCampusRegistration(campusUuid?: string | null): Promise<void> {
    if (!campusUuid || (await this.storage.getItem(Storage.HAS_REGISTERED_CAMPUS))) return;
    await this.setDeviceCampus(campusUuid);
  }

  /** Never rejects. One that fails is attempted again. */
  async setDeviceCampus(campusUuid: string): Promise<void> {
    const isLatest = beginRegistration();
    try {
      if (!(await this.getTenantId())) {
        throw new Error('Cannot register device campus without an active tenant.');
      }
      await this.storage.removeItem(Storage.HAS_REGISTERED_CAMPUS);
      const url = await this.createUrl(this.getDeviceEndpoint, '/register_campus');
      const { status } = await this.put(url, { campus: campusUuid });
      if (status === 200 && isLatest()) await this.storage.setItem(Storage.HAS_REGISTERED_CAMPUS, 'true');
    } catch (error) {
      console.warn('The campus of this device is not registered', error);
    }
  }
}
