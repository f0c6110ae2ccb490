// Blockout dates: when somebody can't serve.
import type { BlockoutDate, BlockoutDateContent } from '@/hmt/core/apiTypes/servingRecords';
import { moduleFactory } from '@/hmt/core/entities/moduleFactory';

declare module '@/hmt/core/entities/schema' {
  interface EntityRecords {
    servingBlockoutDates: BlockoutDate;
  }
}

interface FamilyListParams {
  familyId: number;
  excludedIndividualIds: number[];
  startDate?: string;
  endDate?: string;
}

interface IndividualListParams {
  individualId: number;
  startDate?: string;
}

const { create, createSchema, getList, post, put, delete: remove } = moduleFactory;

const familyBlockoutDates = ({ familyId, endDate, excludedIndividualIds, startDate }: FamilyListParams) => ({
  url: `scheduling/families/${familyId}/blockout_dates`,
  params: { endDate, excludedIndividualIds, startDate },
});

const individualBlockoutDates = ({ individualId, startDate }: IndividualListParams) => ({
  url: `scheduling/individuals/${individualId}/blockout_dates`,
  params: { startDate, perPage: 100 },
});

export const servingBlockoutDatesModule = create()(createSchema('servingBlockoutDates'), {
  getFamilyBlockoutDates: getList(familyBlockoutDates),
  getFamilyCalendarBlockoutDates: getList(familyBlockoutDates, 'calendar'),
  getIndividualBlockoutDates: getList(individualBlockoutDates),
  getIndividualCalendarBlockoutDates: getList(individualBlockoutDates, 'calendar'),
  createBlockoutDate: post(({ individualId, data }: { individualId: number; data: BlockoutDateContent }) => ({
    url: `scheduling/individuals/${individualId}/blockout_dates`,
    data,
  })),
  updateBlockoutDate: put(({ id, data }: { id: number; data: BlockoutDateContent }) => ({
    url: `scheduling/blockout_dates/${id}`,
    data,
  })),
  deleteBlockoutDate: remove(({ id }: { id: number }) => ({ url: `scheduling/blockout_dates/${id}` })),
});
