// Tests the shared popups: their texts, and what their buttons do.
import { render, screen, userEvent } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Modal } from 'react-native';
import { AcceptTermsAndConditionsPopup } from './AcceptTermsAndConditionsPopup';
import { ConfirmCloseProfilePopup } from './ConfirmCloseProfilePopup';
import { PopupEditSuccess } from './PopupEditSuccess';
import { PopupFrame } from './PopupFrame';
import { PopupUnsavedChanges } from './PopupUnsavedChanges';
import type { PopupMessage } from './popupMessage';
import { SignInUnsavedPopup } from './SignInUnsavedPopup';
import { WelcomePopup } from './WelcomePopup';

/**
 * Names of the callbacks that have run, in order. The array is replaced before each test, so
 * `call` has to look it up when the callback runs and not when it is made: the popups in the last
 * table are built before any test starts.
 */
let calls: string[];
const call = (name: string) => () => void calls.push(name);
beforeEach(() => {
  calls = [];
});

/**
 * Presses the buttons in the order they are rendered, each awaited so that the order of `calls`
 * matches. It returns everything recorded so far in the test, not just what this popup added.
 */
async function pressAll(popup: ReactElement) {
  render(popup);
  for (const button of screen.getAllByRole('button')) await userEvent.press(button);
  return calls;
}

/**
 * A function of the saving state, so that one table row can render the popup both idle and busy.
 */
const terms = (isSaving: boolean) => (
  <AcceptTermsAndConditionsPopup
    appPrimaryColor="#1173BC"
    onAccept={call('accept')}
    onSignOut={call('sign out')}
    onNavigateToTermsAndCondition={call('terms')}
    onNavigateToPrivacyPolicy={call('privacy')}
    isSaving={isSaving}
  />
);

const closing = (isLoading: boolean) => (
  <ConfirmCloseProfilePopup
    onCloseProfile={call('close profile')}
    onCancel={call('cancel')}
    isLoading={isLoading}
  />
);

// Each row gives a popup, the calls expected from its buttons in order, the label that a spinner
// replaces and the label that stays.
test.each([
  ['accept the terms', terms, ['accept', 'sign out'], 'Agree and continue', 'Sign me out'],
  ['delete the profile', closing, ['close profile', 'cancel'], 'Confirm profile deletion', 'Cancel'],
])('%s: while that is being done, no button answers', async (_, popup, answers, busy, other) => {
  expect(await pressAll(popup(false))).toEqual(answers);
  screen.unmount();
  // `calls` already holds the two answers of the idle popup, so the same expectation here means
  // that the busy one added nothing. One press getting through would make three entries.
  expect(await pressAll(popup(true))).toEqual(answers);
  // The button must keep its accessible name although the spinner has taken the place of its text.
  expect(screen.getByRole('button', { name: busy, busy: true, disabled: true })).toBeVisible();
  expect(screen.queryByText(busy)).toBeNull();
  expect(screen.getByText(other)).toBeVisible();
});

test('the terms can be read before they are accepted', async () => {
  render(terms(false));
  expect(screen.getByRole('heading', { name: 'Welcome' })).toBeVisible();
  expect(screen.getByText('By continuing you agree with the Terms and Privacy Policy')).toBeVisible();
  await userEvent.press(screen.getByText('Terms'));
  await userEvent.press(screen.getByText('Privacy Policy'));
  expect(calls).toEqual(['terms', 'privacy']);
});

// Pairs of message runs and the exact text they must add up to. The last pair forces in a type
// that `PopupText` doesn't know, to show that it is left out without an error.
test.each<[PopupMessage[], string]>([
  [[{ type: 'text', text: 'Saved.' }], 'Saved.'],
  [
    [
      { type: 'text', text: 'Go to' },
      { type: 'semi_bold_text', text: 'Settings' },
      { type: 'text', text: 'first.' },
    ],
    'Go to Settings first.',
  ],
  [[{ type: 'text', text: 'One' }, { type: 'picture', text: 'x' } as never], 'One '],
])('the runs %j read as one sentence', (messages, sentence) => {
  render(<PopupFrame messages={messages} buttons={[{ label: 'OK', color: 'black' }]} />);
  // The default normalizer trims and collapses whitespace, which would hide the trailing space of
  // 'One '.
  expect(screen.getByText(sentence, { normalizer: text => text })).toBeVisible();
});

test('an unfinished sign-in is continued or discarded', async () => {
  const popup = (
    <SignInUnsavedPopup appPrimaryColor="#1173BC" onContinue={call('continue')} onDiscard={call('discard')} />
  );
  expect(await pressAll(popup)).toEqual(['continue', 'discard']);
});

// Each popup records 'stay' for the callback that the back key should reach. The one for unsaved
// changes can also record 'discard', which must not appear.
test.each([
  <WelcomePopup key="welcome" appPrimaryColor="#1173BC" firstName="Ines" isVisible onClose={call('stay')} />,
  <PopupEditSuccess key="saved" appPrimaryColor="#1173BC" onOK={call('stay')} visible />,
  <PopupUnsavedChanges
    key="unsaved"
    appPrimaryColor="#1173BC"
    onContinue={call('stay')}
    onDiscard={call('discard')}
    visible
  />,
])('the back key closes it, and discards nothing', popup => {
  render(popup);
  // Calls the handler on `Modal` directly, in place of a real back key.
  screen.UNSAFE_getByType(Modal).props.onRequestClose();
  expect(calls).toEqual(['stay']);
});
