import type { ApiRequestConfig, ApiResult } from '@/hmt/core/api/types';
import { RequestError } from '@/hmt/core/api/types';

const lists: Record<string, object[]> = {
  campuses: [{ id: 1, name: 'Harbour', country: 'CA' }],
  'church/countries': [
    { isoCode: 'CA', displayName: 'Canada' },
    { isoCode: 'GB', displayName: 'United Kingdom' },
    { isoCode: 'US', displayName: 'United States' },
  ],
  'church/mobile_carriers': [
    { id: 1, name: 'Northern Mobile', major: true },
    { id: 2, name: 'Harbour Wireless', major: true },
    { id: 3, name: 'Bay Cellular', major: false },
  ],
};

/** Knows the church's reference lists. Every other request fails. */
export function answerReferenceLists({ url }: ApiRequestConfig): ApiResult {
  const data = lists[url];
  return data ? { data } : { error: new RequestError('This story has no answer') };
}
