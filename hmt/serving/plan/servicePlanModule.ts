// The order of a church service.
import type { ServicePlan } from '@/hmt/core/apiTypes/servingRecords';
import { moduleFactory } from '@/hmt/core/entities/moduleFactory';

declare module '@/hmt/core/entities/schema' {
  interface EntityRecords {
    servicePlans: ServicePlan;
  }
}

const { create, createSchema, get } = moduleFactory;

export const servingServicePlanModule = create()(
  createSchema('servicePlans', {}, { required: { items: 'list' } }),
  {
    getServicePlan: get(({ servicePlanId }: { servicePlanId: number }) => ({
      url: `scheduling/service_plans/${servicePlanId}`,
    })),
  },
);
