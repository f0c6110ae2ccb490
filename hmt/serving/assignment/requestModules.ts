// Requests by which volunteers ask one another to take over an assignment, as their recipients see them.
import type { AssignmentSwap, ServingReplacement } from '@/hmt/core/apiTypes/servingRecords';
import { moduleFactory } from '@/hmt/core/entities/moduleFactory';

declare module '@/hmt/core/entities/schema' {
  interface EntityRecords {
    servingSwaps: AssignmentSwap;
    servingReplacements: ServingReplacement;
  }
}

interface WithId {
  id: number;
}

const { create, createSchema, get, delete: remove } = moduleFactory;

export const servingSwapModule = create()(
  createSchema(
    'servingSwaps',
    {},
    {
      required: {
        'contextData.sourceAssignment.event': 'record',
        'contextData.sourceAssignment.position': 'record',
        'contextData.sourceAssignment.volunteer.individual': 'record',
        'contextData.destinationAssignment.event': 'record',
        'contextData.destinationAssignment.position': 'record',
        'contextData.destinationAssignment.volunteer.individual': 'record',
      },
    },
  ),
  {
    getSwap: get(({ id }: WithId) => ({ url: `scheduling/assignment_swaps/${id}` })),
    declineSwap: remove(({ id }: WithId) => ({ url: `/scheduling/assignment_swaps/${id}` })),
  },
);

export const servingReplacementModule = create()(
  createSchema(
    'servingReplacements',
    {},
    {
      required: {
        'assignment.event': 'record',
        'assignment.position': 'record',
        'assignment.volunteer.individual': 'record',
      },
    },
  ),
  {
    getReplacement: get(({ id }: WithId) => ({ url: `scheduling/replacements/${id}` })),
  },
);
