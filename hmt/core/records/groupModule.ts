import type { Group } from '@/hmt/core/apiTypes/records';
import { moduleFactory } from '@/hmt/core/entities/moduleFactory';
import { individualModule } from './individualModule';

declare module '@/hmt/core/entities/schema' {
  interface EntityRecords {
    groups: Group;
  }
}

const { create, createSchema, get } = moduleFactory;

export const groupModule = create()(createSchema('groups', { mainLeader: individualModule.schema }), {
  get: get(({ id }: { id: number }) => ({ url: `groups/${id}` })),
});
