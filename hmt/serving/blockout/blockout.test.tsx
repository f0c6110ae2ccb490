import { act, fireEvent, screen } from '@testing-library/react-native';
import { turnPage } from '@/hmt/events/openEvents.fake';
import { findToast, press, settle, type } from '@/hmt/groups/openGroups.fake';
import { now, openServing } from '@/hmt/serving/openServing.fake';
import { fakeAlert } from '@/platform/alert/index.fake';
import { fakeHttp } from '@/platform/http/index.fake';
import { fakeDateDialog } from '@/platform/ui/datePicker/index.fake';
import type { Church } from '@/server/hmt/church';
import { personNamed } from '@/server/hmt/people/state';
import { servingOf } from '@/server/hmt/serving/state';

jest.mock(
  '@shopify/flash-list/dist/recyclerview/utils/measureLayout',
  () => jest.requireActual('@/app/design/lists/flashListLayout.fake').flashListLayout,
);

beforeEach(() => {
  jest.useFakeTimers({ now });
  fakeAlert.reset();
  fakeDateDialog.reset();
});
afterEach(() => jest.useRealTimers());

const failure = 'Something went wrong. Please try again.';
const blockoutDatesOf = (church: Church, who: string) => {
  const { id } = personNamed(church, who);
  return servingOf(church).blockoutDates.filter(({ individualId }) => individualId === id);
};
const answer = async (button: string) => {
  act(() => fakeAlert.press(button));
  await settle();
};

test('a family member gets a blockout date across the end of a month, once the request succeeds', async () => {
  const { church, failWrites } = await openServing();
  await press('Settings');
  await press('Add Blockout Date');
  await press('save');
  expect(fakeAlert.shown).toMatchObject([{ title: 'Cannot Save' }]);
  await answer('Okay');
  expect(screen.queryByRole('button', { name: 'Previous month' })).toBeNull();
  await press('Wednesday, March 31');
  await press('Next month');
  // Nothing scrolls in Node.js.
  await turnPage(0, 'blockoutDatesCalendar');
  expect(screen.getByRole('button', { name: 'Previous month' })).toBeTruthy();
  await press('Friday, April 2');
  expect(screen.getByTestId('startDateBoundary')).toHaveTextContent('Mar 31');
  expect(screen.getByTestId('endDateBoundary')).toHaveTextContent('Apr 2');
  // The calendar is still where the end was picked.
  expect(screen.getByText('April')).toBeTruthy();
  await type('Optional...', 'At the lake');
  failWrites(true);
  await press('save');
  await findToast(failure);
  expect(screen.getByTestId('reason').props.value).toBe('At the lake');
  failWrites(false);
  await press('save');
  expect(screen.getByRole('button', { name: 'Add Blockout Date' })).toBeTruthy();
  expect(blockoutDatesOf(church, 'Hannah Marsh').at(-1)).toMatchObject({
    reason: 'At the lake',
    start: '2027-03-31T00:00:00.000-03:00',
    end: '2027-04-02T23:59:59.999-03:00',
  });
});

test('a stored one is narrowed to a part of a day, and deleted', async () => {
  const { church, failWrites } = await openServing();
  const [stored] = blockoutDatesOf(church, 'Hannah Marsh');
  await press(/^Blockout/);
  expect(screen.getByText('Edit Blockout Date')).toBeTruthy();
  await press('Friday, April 30, first selected day');
  fireEvent.press(screen.getByRole('switch', { name: 'Include Time' }));
  await settle();
  fakeDateDialog.answer = new Date(2001, 0, 1, 9, 0);
  await press(/^End Time/);
  await press('save');
  expect(fakeAlert.shown).toMatchObject([{ title: 'Cannot Save' }]);
  await answer('Okay');
  fakeDateDialog.answer = new Date(2001, 0, 1, 8, 30);
  await press(/^Start Time/);
  failWrites(true);
  await press('save');
  await findToast(failure);
  failWrites(false);
  await press('save');
  expect(stored).toMatchObject({
    start: '2027-04-30T08:30:00.000-03:00',
    end: '2027-04-30T09:00:00.000-03:00',
  });

  await press(/^Blockout/);
  failWrites(true);
  await press('Delete Blockout Date');
  await answer('Delete');
  expect(screen.getByText('Edit Blockout Date')).toBeTruthy();
  failWrites(false);
  await press('Delete Blockout Date');
  await answer('Delete');
  expect(screen.queryByText('Edit Blockout Date')).toBeNull();
  expect(screen.queryByRole('button', { name: /^Blockout/ })).toBeNull();
  expect(blockoutDatesOf(church, 'Hannah Marsh')).toHaveLength(0);
});

test('a change keeps what somebody else has changed, however many dates there are', async () => {
  const { church, server } = await openServing();
  const [stored] = blockoutDatesOf(church, 'Hannah Marsh');
  const past = { start: '2020-01-05T00:00:00Z', end: '2020-01-06T00:00:00Z', reason: '' };
  for (let count = 0; count < 100; count++) {
    servingOf(church).blockoutDates.add({ ...past, individualId: stored!.individualId });
  }
  await press(/^Blockout/);
  const end = '2027-05-09T23:59:59-03:00';
  Object.assign(stored!, { end });
  await type('Optional...', 'At the lake');
  await press('save');
  expect(stored).toMatchObject({ reason: 'At the lake', end });
  expect(server.world.recorder.wrongCalls).toEqual([]);
});

test('one that was deleted elsewhere is saved anew, or is gone', async () => {
  const { church } = await openServing();
  const deleteElsewhere = () => {
    const [stored] = blockoutDatesOf(church, 'Hannah Marsh');
    servingOf(church).blockoutDates.delete(stored!);
  };
  await press(/^Blockout/);
  deleteElsewhere();
  await type('Optional...', 'At the lake');
  await press('save');
  expect(blockoutDatesOf(church, 'Hannah Marsh')).toMatchObject([{ reason: 'At the lake' }]);
  await press(/^Blockout/);
  deleteElsewhere();
  await press('Delete Blockout Date');
  await answer('Delete');
  expect(screen.queryByRole('button', { name: /^Blockout/ })).toBeNull();
});

test('one is created once, although the answer was lost', async () => {
  const { church } = await openServing();
  await press('Settings');
  await press('Add Blockout Date');
  await press('Wednesday, March 31');
  await type('Optional...', 'At the lake ');
  fakeHttp.loseReplies('POST', /blockout_dates$/);
  await press('save');
  screen.getByRole('button', { name: 'Add Blockout Date' });
  const created = blockoutDatesOf(church, 'Hannah Marsh').filter(({ reason }) => /lake/.test(reason ?? ''));
  expect(created).toHaveLength(1);
});

test('with a service that rounds to seconds, a day stays one day, and is created once', async () => {
  const { church } = await openServing();
  servingOf(church).blockoutDates.delete(blockoutDatesOf(church, 'Hannah Marsh')[0]!);
  const { answer } = fakeHttp;
  const round = (time: string) => new Date(Math.round(Date.parse(time) / 1000) * 1000).toISOString();
  fakeHttp.answer = async request => {
    const reply = await answer(request);
    return { ...reply, body: String(reply.body).replace(/(?<="end":")[^"]+\.999[^"]*/g, round) };
  };
  await press('Settings');
  await press('Add Blockout Date');
  await press('Wednesday, March 31');
  fakeHttp.loseReplies('POST', /blockout_dates$/);
  await press('save');
  await press('Back');
  await press(/^Blockout/);
  expect(screen.getByTestId('endDateBoundary')).toHaveTextContent('Mar 31');
  expect(screen.getByRole('switch', { name: 'Include Time' })).not.toBeChecked();
});

test('leaving asks only about changes', async () => {
  await openServing();
  await press('Settings');
  await press('Add Blockout Date');
  await press('Back');
  expect(fakeAlert.shown).toHaveLength(0);
  await press('Add Blockout Date');
  await type('Optional...', 'At the lake');
  await press('Back');
  expect(fakeAlert.shown).toMatchObject([{ title: 'Discard Changes?' }]);
});

test('a stored one of another year opens with its year and a way back', async () => {
  await openServing({
    async prepare(server) {
      const church = await server.openChurch();
      for (const date of servingOf(church).blockoutDates) {
        Object.assign(date, { start: '2028-01-03T00:00:00-04:00', end: '2028-01-03T23:59:59-04:00' });
      }
    },
  });
  await press(/^Blockout/);
  screen.getByText('January 2028');
  await press('Previous month');
  screen.getByText('December');
});
