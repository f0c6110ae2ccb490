// Who serves when, and what there is to do. Whoever isn't named here is put on the rotas by rule.
import { sitePath } from '@/server/churches/lighthouse/addresses';
import type { ServingSource } from '@/server/hmt/serving/source';
import { beThouMyVision, comeThouFount, justAsIAm } from './songs';

/**
 * Spread into both categories below, so everything that is served here takes place at Harbour. It
 * holds just the campus name, unlike the `harbour` that events.ts imports, which is used there as
 * an address. A category for Hillside would need a constant of its own beside this one.
 */
const harbour = { campus: 'Harbour' };

/**
 * A turn gives person, position, distance from now and answer, with negative numbers for the past.
 * It names no team, so the name of a position has to be unique across all teams and both
 * categories, as it is now. Requests point to turns in the same way: ['Collection', 5] is a turn
 * in the list above, offered for ['Hymn books', 4], which belongs to the person asked. Change such
 * a turn and its request together. `free` is part of `places`: Red door has three, one of them
 * kept open, which leaves two to fill.
 */
export const serving = (): ServingSource => ({
  categories: [
    {
      ...harbour,
      name: 'Sunday at Harbour',
      samePeopleServeAllTimes: true,
      events: [
        { name: 'Quiet service', at: 'Sunday 9:00 to 9:50' },
        { name: 'Service', at: 'Sunday 11:00 to 12:10' },
      ],
      associatedTimes: [{ name: 'Briefing', at: 'Sunday 8:30 to 8:45' }],
      plan: {
        name: 'Sunday at Harbour',
        subtitle: 'Room at the Table',
        before: [
          {
            name: 'Sound check',
            minutes: 10,
            description: 'One verse of anything. Theo wants to hear the back row.',
          },
          {
            name: 'Piano',
            minutes: 10,
            description: 'Until everybody has found a seat, or the clock strikes. The clock wins.',
          },
        ],
        items: [
          {
            name: 'Good morning',
            minutes: 3,
            description: 'Say where the coffee is, and that nobody has to stand.',
          },
          { header: 'Coming in' },
          { name: 'Come, Thou Fount of Every Blessing', minutes: 4, description: '', song: comeThouFount },
          { name: 'Prayer', minutes: 3, description: 'Samir has the cards from the box at the door.' },
          { header: 'The meal' },
          {
            name: 'Reading',
            minutes: 3,
            description: 'Slowly. Somebody is hearing it for the first time.',
          },
          {
            name: 'Talk',
            minutes: 20,
            description: 'Nora Comeau. The lamp on the pulpit means two minutes.',
          },
          {
            name: 'Just as I Am',
            minutes: 5,
            description: 'All six verses. The fifth is the one that matters.',
            song: justAsIAm,
          },
          { header: 'Going out' },
          { name: 'Notices', minutes: 2, description: 'Two of them. The others are in the app.' },
          {
            name: 'Be Thou My Vision',
            minutes: 4,
            description: 'A tone lower than last time, with apologies to the sopranos.',
            song: beThouMyVision,
          },
        ],
      },
      teams: [
        {
          name: 'Welcome',
          positions: [
            {
              name: 'Red door',
              places: 3,
              free: 1,
              files: [
                { type: 'link', label: 'What newcomers have read', url: sitePath('first-sunday') },
                {
                  type: 'file',
                  label: 'The yellow form, for who asks',
                  url: sitePath('files/yellow-form.pdf'),
                },
              ],
            },
            { name: 'Ramp', places: 1 },
            { name: 'Coffee', places: 3, free: 1 },
            { name: 'Hymn books', places: 1 },
            { name: 'Collection', places: 2 },
            { name: 'Parking', places: 2, free: 1 },
          ],
        },
        {
          name: 'Music',
          positions: [
            { name: 'Piano', places: 1 },
            { name: 'Choir', places: 4 },
            { name: 'Turning pages', places: 1 },
          ],
        },
        {
          name: 'Sound and Stream',
          forbidsRequests: true,
          positions: [
            { name: 'Sound desk', places: 1 },
            { name: 'Camera', places: 1 },
            { name: 'Second camera', places: 1, free: 1 },
          ],
        },
      ],
    },
    {
      ...harbour,
      name: 'Saturday Kitchen',
      events: [{ at: 'Saturday 11:30 to 13:30' }],
      associatedTimes: [{ name: 'Peeling', at: 'Saturday 8:00 to 10:00' }],
      teams: [
        {
          name: 'Saturday Kitchen',
          positions: [
            { name: 'Stove', places: 2 },
            { name: 'Hatch', places: 2 },
            { name: 'Tables', places: 3, free: 1 },
            { name: 'Washing up', places: 3, free: 1 },
          ],
        },
      ],
    },
  ],
  turns: [
    ['Hannah Marsh', 'Coffee', -2, 'ACCEPTED'],
    ['Hannah Marsh', 'Hatch', -1, 'ACCEPTED'],
    ['Miriam Corkum', 'Ramp', -1, 'ACCEPTED'],
    ['Daniel Marsh', 'Sound desk', -1, 'ACCEPTED'],
    ['Hannah Marsh', 'Red door', 1, 'PENDING'],
    ['Hannah Marsh', 'Hatch', 1, 'PENDING'],
    ['Hannah Marsh', 'Coffee', 2, 'ACCEPTED'],
    ['Hannah Marsh', 'Washing up', 2, 'ACCEPTED'],
    ['Hannah Marsh', 'Stove', 3, 'DECLINED'],
    ['Hannah Marsh', 'Hymn books', 4, 'ACCEPTED'],
    ['Miriam Corkum', 'Ramp', 3, 'ACCEPTED'],
    ['Miriam Corkum', 'Tables', 4, 'ACCEPTED'],
    ['Daniel Marsh', 'Sound desk', 1, 'PENDING'],
    ['Aisling Doyle', 'Collection', 5, 'PENDING'],
    ['Ellen Chow', 'Parking', 6, 'PENDING'],
  ],
  requests: [
    {
      turn: ['Collection', 5],
      to: 'Hannah Marsh',
      inExchangeFor: ['Hymn books', 4],
      message: 'A friend from Cork comes in on the ferry, and she knows nobody here. Would you swap?',
    },
    {
      turn: ['Parking', 6],
      to: 'Hannah Marsh',
      message:
        'I drive the school’s choir to Halifax that day. The vest is in the blue box, under the coats.',
    },
  ],
  blockoutDates: [{ who: 'Hannah Marsh', week: 8, days: 3, reason: 'A wedding in Truro, with dancing' }],
  preferredTimes: [['Hannah Marsh', 'Red door', 'Sunday 8:30 to 12:30']],
});
