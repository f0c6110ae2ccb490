// API client that fetches the current app and bundle versions.
import { ApiService } from '@/app/services/ApiService';

/** What the server announces. It may have left out any of it. */
export interface VersionRecord {
  app_version?: string | null;
  ios_store_url?: string | null;
  android_store_url?: string | null;
  force_bundle_update?: boolean | null;
  bundle_version?: string | null;
  bundle_url_ios?: string | null;
  bundle_url_android?: string | null;
}

export class VersionService extends ApiService {
  /** Gives the body whatever the status: a refusal names no versions. */
  async getVersionInfo(): Promise<VersionRecord | null> {
    const url = await this.createUrl(
      this.getApplicationEndpoint,
      '/version/',
      this.getApplicationVersion,
      '/shell/',
      this.getShellVersion(),
      '/build/',
      this.getBuildVersion(),
    );
    const reply = await this.get(url, { timeout: 15 });
    return (await reply.json()) as VersionRecord | null;
  }
}
