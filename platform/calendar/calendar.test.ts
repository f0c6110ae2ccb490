import { fakePhone } from '@/platform/simulated/phone.fake';
import { Calendar } from './index.web';

const supper = {
  title: 'Harbour supper',
  start_time: '2026-03-01T18:30:00.900Z',
  end_time: '2026-03-01T22:00:00+01:00',
  all_day: false,
};

afterEach(() => {
  fakePhone.reset();
  jest.restoreAllMocks();
});

test('hands both times over in whole Unix seconds and leaves the event as it was', async () => {
  const event = { ...supper };
  expect(await Calendar.createEvent(event)).toBe(true);
  const added = { ...supper, start_time: 1772389800, end_time: 1772398800 };
  expect(fakePhone.asked).toEqual([['calendar', 'createEvent', added]]);
  expect(event).toEqual(supper);
});

test.each([
  ['the phone refuses', supper, ['calendar']],
  ['the end can’t be read', { ...supper, end_time: 'late' }, []],
])('nothing is saved when %s', async (_, event, refused) => {
  jest.spyOn(console, 'warn').mockImplementation();
  fakePhone.change({ refused });
  expect(await Calendar.createEvent(event)).toBe(false);
});
