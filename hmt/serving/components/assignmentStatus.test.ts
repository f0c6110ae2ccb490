import {
  assignmentCanFindReplacement,
  type ShownState,
  useServingAssignmentStatusColors,
  useServingAssignmentStatusLabel,
} from './assignmentStatus';

const withReasons = (...reasons: string[]) => ({
  actions: { canFindReplacement: { allowed: true, reasons } },
});
const REPLACEMENT = 'HAS_ACTIVE_REPLACEMENT_REQUEST';
const SWAP = 'HAS_ACTIVE_SWAP_REQUEST';

test.each<[Partial<ShownState>, string, string | undefined]>([
  [{ status: 'PENDING' }, 'Pending Request', 'Pending'],
  [{ status: 'PENDING', ...withReasons(SWAP) }, 'Swap Pending', 'Pending'],
  [{ status: 'PENDING', ...withReasons(SWAP, REPLACEMENT) }, 'Replacement Pending', 'Pending'],
  [{ status: 'PENDING', assignmentSwapId: 55, ...withReasons(REPLACEMENT) }, 'Swap Request', 'Swap2'],
  [{ status: 'ACCEPTED', ...withReasons(SWAP) }, 'Accepted', 'Check'],
  [{ status: 'DECLINED' }, 'Declined', 'Close2'],
  [{ status: 'CHECKED_IN' }, '', 'Check'],
  [{ status: 'PRECHECKED' }, '', undefined],
])('%j is labelled "%s", with the icon %s', (state, label, icon) => {
  const assignment = { assignmentSwapId: null, ...state } as ShownState;
  expect(useServingAssignmentStatusLabel(assignment)).toBe(label);
  expect(useServingAssignmentStatusColors(assignment)?.icon).toBe(icon);
});

test('without word from the server no replacement can be found', () => {
  expect(assignmentCanFindReplacement(withReasons())).toBe(true);
  expect(assignmentCanFindReplacement({})).toBe(false);
});
