import { featureFlags } from '@/app/core/config/flags';

/** Whether the server's code says that no church has that keyword. */
export const isUnknownKeyword = (code: string) =>
  code === 'KeywordNotFound' ||
  (code === 'KeywordNotFoundInMultiTenantApp' && featureFlags.SEARCH_TENANT_BY_KEYWORD_AND_PARENT_ORG());
