import { AppState, type AppStateStatus, Alert as NativeAlert } from 'react-native';

const { alert } = jest.requireActual<typeof import('.')>('./index.ts');

test('on Android, an alert that comes in the background opens when the user returns', () => {
  const open = jest.spyOn(NativeAlert, 'alert').mockReturnValue();
  let report = (_state: AppStateStatus) => {};
  const remove = jest.fn();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    report = listener as typeof report;
    return { remove } as never;
  });
  Object.assign(AppState, { currentState: 'background' });
  alert('Update Available');
  expect(open).not.toHaveBeenCalled();
  report('active');
  expect(open).toHaveBeenCalledTimes(1);
  expect(remove).toHaveBeenCalled();
});
