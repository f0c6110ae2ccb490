// Checks for newer content, for a link whose target is missing.
import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { getTenantFromApi } from '@/app/lifecycle/church/getTenantFromApi';
import { delivery } from '@/app/storage/content/delivery';
import { getActiveTenantUuid } from '@/app/tenant/tenant';

/** Whether the content in place is what the church has published last. Fails when the church can't be asked. */
export function* isLatestContentDB(): SagaGenerator<boolean> {
  const tenantId = yield* select(getActiveTenantUuid);
  const { currentDbInfo } = yield* call(getTenantFromApi, tenantId);
  if (!currentDbInfo?.dbVersion) return true;
  const { active } = yield* call(delivery.versions, tenantId);
  return active === currentDbInfo.dbVersion;
}
