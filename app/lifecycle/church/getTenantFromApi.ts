import { TenantService } from '@/app/services/mobile/tenants';

/** Fetches the church's current record from its server; rejects on failure. */
export const getTenantFromApi = (tenantId: string) => new TenantService().getTenant(tenantId);
