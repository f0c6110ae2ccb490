// What leaders have reported about their groups' events.
import type { ReportSource } from '@/server/hmt/attendance/source';

/**
 * The notes and cancellations carry no group and no date, so write them to suit whichever event
 * they land on. Only `missing` is tied to a group, by its name in groups.ts.
 */
export const reports: ReportSource = {
  notes: [
    'Two stayed behind to wash up. One of them had never been before.',
    'We ran out of chairs and nobody went home.',
    'A short one, since the ferry was late.',
    'Somebody left a blue umbrella. It is on the hook by the door.',
  ],
  cancellations: [
    'The wind had taken the power line on Tower Street.',
    'Half of us had the cold that is going round, and the other half had given it to them.',
  ],
  missing: { 'Breakwater Table': 3 },
};
