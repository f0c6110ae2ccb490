import { TenantService } from '@/app/services/mobile/tenants';

/** The church as its server describes it now; rejects when that can't be had. */
export const getTenantFromApi = (tenantId: string) => new TenantService().getTenant(tenantId);
