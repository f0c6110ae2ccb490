import { getGreeting } from './getGreeting';

test.each([
  ['00:00', 'Good morning'],
  ['11:59', 'Good morning'],
  ['12:00', 'Good afternoon'],
  ['17:59', 'Good afternoon'],
  ['18:00', 'Good evening'],
])('at %s local time: %s', (time, greeting) => {
  expect(getGreeting(new Date(`2026-03-01T${time}`))).toBe(greeting);
});
