import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { renderInModule } from '@/hmt/kit/renderInModule.fake';
import { fakeAlert } from '@/platform/alert/index.fake';
import { fakeImagePicker } from '@/platform/imagePicker/index.fake';
import { fakeLinks } from '@/platform/links/index.fake';
import { fakePermissions } from '@/platform/permissions/index.fake';
import { fakeCropper } from '@/platform/ui/cropper/index.fake';
import { createCancelledError } from '@/platform/ui/cropper/types';
import { ActionSheetButton } from './ActionSheetButton';
import { ImagePickerActionSheet } from './ImagePickerActionSheet';

beforeEach(() => {
  jest.useFakeTimers();
  for (const fake of [fakeAlert, fakeImagePicker, fakeLinks, fakePermissions, fakeCropper]) fake.reset();
  fakePermissions.granted.add('cameraRoll');
});
afterEach(() => jest.useRealTimers());

test.each([
  [false, ['Edit', 'Leave', 'Cancel']],
  [true, ['Edit', 'Leave']],
])('an action sheet whose cancel entry is hidden (%s) has the entries %p', (hideCancel, texts) => {
  const [onLeave, onCancel] = [jest.fn(), jest.fn()];
  const items = [{ text: 'Edit' }, { text: 'Leave', onPress: onLeave, isDestructive: true }];
  renderInModule(
    <ActionSheetButton hideCancel={hideCancel} items={items} onCancel={onCancel} title="Ruth">
      <KitText>More</KitText>
    </ActionSheetButton>,
  );
  const open = () => {
    jest.advanceTimersByTime(1000);
    fireEvent.press(screen.getByRole('button'));
  };
  open();
  const { title, buttons } = fakeAlert.shown[0]!;
  expect([title, ...buttons.map(({ text }) => text)]).toEqual(['Ruth', ...texts]);
  expect(buttons.filter(({ style }) => style === 'destructive')).toHaveLength(1);
  fakeAlert.press('Edit');
  expect(onCancel).not.toHaveBeenCalled();
  open();
  fakeAlert.press('Leave');
  expect(onLeave).toHaveBeenCalledTimes(1);
  open();
  fakeAlert.dismiss();
  expect(onCancel).toHaveBeenCalledTimes(1);
});

function setUp(handlers = {}) {
  const onPhotoChange = jest.fn();
  const view = renderInModule(
    <ImagePickerActionSheet onPhotoChange={onPhotoChange} title="Event image" {...handlers}>
      <KitText>Add photo</KitText>
    </ImagePickerActionSheet>,
  );
  const choose = async (text: string) => {
    jest.advanceTimersByTime(1000);
    fireEvent.press(screen.getByText('Add photo'));
    await act(async () => fakeAlert.press(text));
  };
  return { ...view, onPhotoChange, choose };
}

test('a photo is cropped to a square, and cancelling at any step changes nothing', async () => {
  const onRemovePhoto = jest.fn();
  const { choose, onPhotoChange, store } = setUp({ onRemovePhoto });
  await choose('Choose from library...');
  expect(fakeCropper.asked).toMatchObject([{ uri: 'file:///picked.jpg', width: 1024, height: 1024 }]);
  expect(onPhotoChange.mock.calls).toEqual([['file:///cropped.jpg']]);
  await choose('Remove Photo');
  expect(onRemovePhoto).toHaveBeenCalledTimes(1);

  fakeCropper.answer = () => Promise.reject(createCancelledError());
  await choose('Take Photo...');
  fakeImagePicker.answer = async () => undefined;
  await choose('Take Photo...');
  expect(store.getState().notification.isVisible).toBe(false);
  fakeImagePicker.answer = () => Promise.reject(new Error('No camera'));
  await choose('Take Photo...');
  expect(store.getState().notification).toMatchObject({
    isVisible: true,
    text: 'The photo could not be opened.',
  });
  expect(onPhotoChange).toHaveBeenCalledTimes(1);
});

test('a refused camera is explained on the next attempt, when the system no longer asks', async () => {
  fakePermissions.answer = false;
  const { choose } = setUp();
  const title = 'Allow Camera Access';
  await choose('Take Photo...');
  expect(fakePermissions.asked).toEqual(['camera']);
  expect(screen.queryByText(title)).toBeNull();

  await choose('Take Photo...');
  expect(fakePermissions.asked).toEqual(['camera']);
  expect(screen.getByText(title)).toBeTruthy();
  await act(async () => fireEvent.press(screen.getByText('Open Settings')));
  expect(fakeLinks.opened).toEqual(['app-settings:']);
  act(() => jest.advanceTimersByTime(1000));
  await waitFor(() => expect(screen.queryByText(title)).toBeNull());
  expect(fakeImagePicker.asked).toEqual([]);
});

test('without the camera roll the camera is not asked for', async () => {
  fakePermissions.granted.clear();
  fakePermissions.answer = false;
  const { choose } = setUp();
  await choose('Take Photo...');
  expect(fakePermissions.asked).toEqual(['cameraRoll']);
});
