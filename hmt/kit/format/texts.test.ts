import { getInitials } from './getInitials';
import { Phone } from './Phone';

test.each([
  ['+19025550141', '(902) 555-0141'],
  ['902-555-0141', '(902) 555-0141'],
  ['+442079460018', '+44 20 7946 0018'],
  ['ask Ivy', 'ask Ivy'],
  ['', ''],
])('the phone number "%s" is shown as "%s"', (number, text) => {
  expect(Phone.from(number).formatForDisplay()).toBe(text);
});

test.each([
  ['Ivy Mae Abbott', 'IA'],
  [' élodie  ', 'É'],
  ['', ''],
  [undefined, ''],
])('the initials of "%s" are "%s"', (name, initials) => {
  expect(getInitials(name)).toBe(initials);
});
