import { latestOnly } from './latestOnly';

test('a run goes stale when a later one begins, and guards are independent', () => {
  const begin = latestOnly();
  const runs = [begin(), begin(), latestOnly()()];
  expect(runs.map(isLatest => isLatest())).toEqual([false, true, true]);
  begin();
  expect(runs.map(isLatest => isLatest())).toEqual([false, false, true]);
});

test('tasks that join a run overlap, and go stale together', () => {
  const begin = latestOnly();
  const tasks = [begin.join(), begin.join()];
  expect(tasks.map(isLatest => isLatest())).toEqual([true, true]);
  begin();
  expect([...tasks, begin.join()].map(isLatest => isLatest())).toEqual([false, false, true]);
});
