import { behaviours } from './behaviours';
import { checkBehaviours, findSimulations } from './checkBehaviours';

test('no native file has changed since somebody read it', () => {
  expect(checkBehaviours()).toEqual([]);
});

test('a changed file names the rule, what simulates it, and the new hash', () => {
  expect(checkBehaviours(() => Buffer.from('new'))).toContainEqual(
    expect.stringMatching(
      /NotificationRecords\.swift has changed.*under `body`.*phones\/device\/notifications\.ts.*phones\/behaviours\/behaviours\.ts: 11507a0e2f5e69d5$/,
    ),
  );
});

test('each rule is simulated by code that names its native file', () => {
  const files = behaviours.flatMap(behaviour => Object.keys(behaviour.files));
  expect(files.filter(file => findSimulations(file).length === 0)).toEqual([]);
});
