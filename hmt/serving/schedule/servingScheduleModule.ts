// Who serves at the events of a schedule.
import type { ServingSchedule } from '@/hmt/core/apiTypes/servingRecords';
import { moduleFactory } from '@/hmt/core/entities/moduleFactory';

declare module '@/hmt/core/entities/schema' {
  interface EntityRecords {
    servingSchedules: ServingSchedule;
  }
}

const { create, createSchema, get } = moduleFactory;

export const servingScheduleModule = create()(
  createSchema('servingSchedules', {}, { required: { events: 'list' } }),
  {
    getSchedule: get(({ id }: { id: number }) => ({ url: `scheduling/schedules/${id}` })),
  },
);
