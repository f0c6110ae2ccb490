// Benchmarks a group's events: opening and turning its calendar, and typing in the form of an event.
import { inTurn } from './support/figure';
import { turnPages, typeInto } from './support/inApp';
import { press } from './support/join';
import { findGroup, joinNorthgate, largeGroup, smallGroup } from './support/northgateGroups';
import { timeFromPress } from './support/pressTime';
import { waitForRest } from './support/rest';
import type { Bench } from './support/rig';

/**
 * Takes three comparisons from one page that has joined Northgate, and their order matters, since
 * later parts start from the screen that earlier ones left. Opening the calendar of a large group
 * is timed against that of a small one. Then the large group's calendar is turned next to a pager
 * of plain views. Last, the event form opened from that calendar is typed into, next to a form
 * with a single field.
 */
type Pager = typeof import('./pages/plainPager');
type Forms = typeof import('./pages/forms');

/** A row has a time such as "Friday, 9:30 AM". */
const eventIsShown = `[...document.querySelectorAll('[role="button"]')].some(row => /day, \\d+:\\d\\d [AP]M/.test(row.textContent))`;

const rounds = 3;
const months = 12;

export const groupEvents: Bench = async rig => {
  const page = await joinNorthgate(rig);
  async function openCalendar(group: string) {
    await (await findGroup(page, group)).click();
    const calendar = page.getByRole('button', { name: 'Calendar' });
    await calendar.waitFor();
    // Work left over from showing the group would otherwise count into the time from the press.
    await waitForRest(page);
    return timeFromPress(calendar, eventIsShown);
  }
  const opening = await inTurn(
    7,
    () => openCalendar(largeGroup),
    () => openCalendar(smallGroup),
  );

  // The timed openings may have ended on the small group, while the pages to turn are those of the
  // large one.
  await openCalendar(largeGroup);
  const pager = await rig.open<Pager>('plainPager.tsx');
  // Three rounds of twelve turns move on by 36 pages, so with the page that it starts from the
  // pager needs 37.
  await pager.run('install', rounds * months + 1);
  // Each round goes on to the months that follow, which have not been loaded yet.
  const paging = await inTurn(
    rounds,
    () => turnPages(page.getByTestId('monthCalendar'), months),
    () => turnPages(pager.page.locator('[data-snap-strip]'), months),
  );
  await pager.close();

  await press(page, 'New event');
  const form = await rig.open<Forms>('forms.tsx');
  const typing = await inTurn(
    5,
    () => typeInto(page.getByRole('textbox', { name: 'Event Name' })),
    () => form.run('typeInForm', 1),
  );

  return [
    {
      name: 'press on a calendar with five events a day until its first is shown, against one a week',
      unit: 'ms',
      ...opening,
      bound: 1.5,
    },
    {
      name: 'the slowest frames while a calendar turns twelve months, against a pager of plain views',
      unit: 'ms',
      ...paging,
      bound: 1.5,
    },
    {
      name: 'from a keystroke until its paint in the name of an event, against a form of a single field',
      unit: 'ms',
      ...typing,
      bound: 2.2,
    },
  ];
};
