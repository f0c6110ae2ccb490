// What Northgate's leaders have reported about their groups' events.
import type { ReportSource } from '@/server/hmt/attendance/source';

export const reports: ReportSource = {
  notes: [
    'The lift works again.',
    'We need a larger room, or quieter people.',
    'Three asked about the teams.',
  ],
  cancellations: ['No trams because of the snow.', 'The building was closed for the marathon.'],
  missing: {},
};
