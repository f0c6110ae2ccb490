// The sections of the Serve screen.
import { getKeyForValue } from '@/hmt/core/apiTypes/enumeration';
import { AssignmentStatus } from '@/hmt/core/apiTypes/serving';
import type { EntityId } from '@/hmt/core/entities/status';
import type { Section } from '@/hmt/kit/lists/sections';
import type { StoredAssignment } from '@/hmt/serving/model/servingAssignmentModule';
import { pluralize } from '@/lib/pluralize';

/** In the order of their sections. Other assignments aren't listed. */
const listedStatuses = [
  AssignmentStatus.Pending,
  AssignmentStatus.Accepted,
  AssignmentStatus.CheckedIn,
  AssignmentStatus.Declined,
];

/** Whoever has pre-checked still serves, and needs the plan and the files. */
const getListedStatus = (status: AssignmentStatus) =>
  status === AssignmentStatus.Prechecked ? AssignmentStatus.Accepted : status;

export const getAssignmentSections = (
  assignments: readonly Pick<StoredAssignment, 'id' | 'status'>[],
): Section<EntityId>[] =>
  listedStatuses.flatMap(status => {
    const data = assignments
      .filter(assignment => getListedStatus(assignment.status) === status)
      .map(({ id }) => id);
    return data.length
      ? { id: status, title: `${data.length} ${getKeyForValue(AssignmentStatus, status)}`, data }
      : [];
  });

export const getBlockoutSections = (ids: readonly EntityId[]): Section<EntityId>[] =>
  ids.length
    ? [{ id: 'blockouts', title: `${ids.length} ${pluralize('Blockout Date', ids.length)}`, data: ids }]
    : [];
