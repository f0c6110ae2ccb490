import { fakeAlert } from '@/platform/alert/index.fake';
import { showAlert, showConfirmationAlert } from './dialogs';

test.each([
  ['Discard', true],
  ['Cancel', false],
])('pressing "%s" answers %s', async (button, answer) => {
  const confirmed = showConfirmationAlert({ title: 'Discard Changes?', confirmationText: 'Discard' });
  expect(fakeAlert.shown.at(-1)).toMatchObject({
    title: 'Discard Changes?',
    buttons: [
      { text: 'Cancel', style: 'default' },
      { text: 'Discard', style: 'destructive' },
    ],
    options: { cancelable: false },
  });
  fakeAlert.press(button);
  expect(await confirmed).toBe(answer);
});

test('an alert that another one replaces confirms nothing', async () => {
  const confirmed = showConfirmationAlert({ title: 'Discard Changes?', confirmationText: 'Discard' });
  fakeAlert.dismiss();
  expect(await confirmed).toBe(false);
});

test('an alert with one button', async () => {
  const closed = showAlert({ title: 'Too Late', message: 'It has begun.', confirmationText: 'OK' });
  fakeAlert.press('OK');
  expect(await closed).toBe(true);
});
