import { act, fireEvent, screen } from '@testing-library/react-native';
import { RequestError } from '@/hmt/core/api/types';
import { AppConfig } from '@/hmt/core/host/AppConfig';
import { resetAppState } from '@/hmt/core/store/reset';
import { Button } from '@/hmt/kit/buttons/Button';
import { renderInModule } from '@/hmt/kit/renderInModule.fake';
import { useSubmit } from './useSubmit';

const onSuccess = jest.fn();
let finish: (result: unknown) => void;
let fail: (error: Error) => void;
const action = jest.fn(
  () =>
    new Promise(resolve => {
      finish = resolve;
      fail = error => resolve(Promise.reject(error));
    }),
);

function SaveButton({ errorText }: { errorText?: string | null }) {
  const [submit, isPending] = useSubmit(action, { errorText, onSuccess });
  // Looks enabled while it saves, and can be pressed again.
  return <Button onPress={() => void submit()} text={isPending ? 'Saving' : 'Save'} />;
}

function press() {
  // The button itself ignores a double tap.
  jest.advanceTimersByTime(1000);
  fireEvent.press(screen.getByRole('button'));
}

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

const standard = 'Something went wrong. Please try again.';

const refusal = (status: number) =>
  new RequestError('', { status, errors: [{ type: 'CLOSED', message: 'The request is closed' }] });

test.each<[string, () => void, errorText: string | null | undefined, toast: string, successes: unknown[][]]>([
  ['a record', () => finish({ id: 7 }), undefined, '', [[{ id: 7 }]]],
  ['a reply without an error', () => finish({ data: 1, error: undefined }), 'No.', '', [[{ data: 1 }]]],
  ['nothing', () => finish(undefined), undefined, '', [[undefined]]],
  ['false', () => finish(false), undefined, standard, []],
  ['an error', () => finish({ error: new Error('500') }), 'Not saved.', 'Not saved.', []],
  ['a reason', () => finish({ error: 'The group is full.' }), 'Not saved.', 'The group is full.', []],
  ['a refusal', () => finish({ error: refusal(409) }), 'Not saved.', 'The request is closed', []],
  ['a time-out', () => finish({ error: refusal(408) }), undefined, standard, []],
  ['an error that was already told', () => finish({ error: refusal(409) }), null, '', []],
  ['a rejection', () => fail(new Error('bug')), undefined, standard, []],
])(
  'after %s the toast is right and the user can submit again',
  async (_, end, errorText, toast, successes) => {
    jest.spyOn(AppConfig, 'sendCrashReport').mockImplementation();
    const { store } = renderInModule(<SaveButton errorText={errorText} />);
    press();
    expect(screen.getByText('SAVING')).toBeTruthy();
    await act(async () => end());
    expect(store.getState().notification.text).toBe(toast);
    expect(onSuccess.mock.calls).toEqual(successes);
    expect(screen.getByText('SAVE')).toBeTruthy();
  },
);

test('calls are ignored while one is pending, and its end is too once the store belongs to somebody else', async () => {
  const { store } = renderInModule(<SaveButton />);
  press();
  press();
  expect(action).toHaveBeenCalledTimes(1);

  act(() => void store.dispatch(resetAppState()));
  await act(async () => finish(false));
  expect(store.getState().notification.text).toBe('');
  press();
  expect(action).toHaveBeenCalledTimes(2);
});

test('the error toast leaves when the user tries again', async () => {
  const { store } = renderInModule(<SaveButton />);
  press();
  await act(async () => finish(false));
  expect(store.getState().notification.isVisible).toBe(true);
  press();
  expect(store.getState().notification.isVisible).toBe(false);
  await act(async () => finish(true));
});
