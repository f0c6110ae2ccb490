// API client for device registration: the push token, and the categories that the user has opted out of.

import { ApiService } from '@/app/services/ApiService';
import { DeviceUtil } from '@/platform/device';
import type { HttpReply } from '@/platform/http/types';
import { Storage } from '@/platform/keyValue/keys';

export interface PushRegistration {
  push_token: string;
  device_type: 'android' | 'ios';
}

export class DeviceService extends ApiService {
  /** Never rejects. */
  async register(body: PushRegistration): Promise<void> {
    try {
      const { status } = await this.post(await this.getDeviceEndpoint(), body);
      if (status !== 200) {
        console.warn('WE ARE NOT REGISTERED FOR PUSH', status);
        return;
      }
      console.log('WE ARE REGISTERED FOR PUSH');
      await this.storage.setItem(Storage.PUSH_TOKEN, body.push_token);
    } catch (error) {
      console.warn('WE ARE NOT REGISTERED FOR PUSH', error);
    }
  }

  /** Takes the uuids of the categories that the user has switched off. */
  async savePushCategories({ push_categories }: { push_categories: readonly string[] }): Promise<HttpReply> {
    const url = await this.createUrl(this.getDeviceEndpoint, '/push_category');
    const reply = await this.post(url, { push_categories, device_type: DeviceUtil.os });
    if (reply.status !== 200) throw new Error(await reply.text());
    return reply;
  }

  /** Any answer counts as done, so that nobody is held in a church. Without one it rejects. */
  async deregister(): Promise<void> {
    await this.del(await this.getDeviceEndpoint());
    await this.storage.removeItem(Storage.PUSH_TOKEN);
  }
}
