// What Grace Church in Wexley has sent to its people's phones.
import { message, type SourceMessage } from '@/server/mobile/source';

/**
 * The times name a weekday but no date, so the place in the list carries the order: read from the
 * newest back, Friday, Wednesday and Monday are followed by Thursday and Tuesday of an earlier
 * week. A new message therefore belongs at the top. The last argument may be left out, as the food
 * shelf message does.
 */
export const grace: SourceMessage[] = [
  message(
    'Friday 16:00',
    'The freight lift is resting',
    'It gets a new cable on Monday. Raymond will be at the foot of the stairs on Sunday to carry prams.',
    {
      under: 'Stairs only this Sunday',
      picture: 'hat-factory',
    },
  ),
  message(
    'Wednesday 12:00',
    'Which coffee shall Raymond order?',
    'One sack lasts until Easter. Which shall it be?',
    {
      choose: { 'The dark one': 21, 'The mild one': 14, 'I only come for the biscuits': 9 },
    },
  ),
  message(
    'Monday 9:30',
    'Found: one green hat',
    'Felt, with a feather, left on the piano. Denise would like to stop preaching about it.',
    {
      picture: 'poster-whose-hat-is-this',
    },
  ),
  message(
    'Thursday 7:45',
    'The bridge is open again',
    'Everybody from the other shore can take the short way on Sunday. We missed you.',
    {
      picture: 'wexley-bridge',
    },
  ),
  message(
    'Tuesday 18:00',
    'The food shelf is low',
    'Rice, tinned tomatoes and soap go fastest. The box is by the door on Felt Street.',
  ),
];
