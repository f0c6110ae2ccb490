// Where the churches' church-management sites are.
import type { ModuleSite } from '@/hmt';
import { Shell } from '@/platform/shell';

const domain = process.env.EXPO_PUBLIC_HMT_DOMAIN;

/** Without a domain of its own, the build reaches the sites through the mobile API. */
export const moduleSite: ModuleSite = domain
  ? { domain, urlOf: subdomain => `https://${subdomain}.${domain}` }
  : { domain: 'members.example', urlOf: subdomain => `${Shell.mobileApiBaseUrl}/hmt/${subdomain}` };
