import { createPick, type Picker } from './createPick';

function setUp({ granted = true, isCancelled = false } = {}) {
  const answer = (uri: string) => jest.fn(async () => ({ assets: isCancelled ? null : [{ uri }] }));
  const picker = {
    CameraType: { front: 'front', back: 'back' },
    requestCameraPermissionsAsync: async () => ({ granted }),
    launchCameraAsync: answer('file:///photo.jpg'),
    launchImageLibraryAsync: answer('file:///chosen.jpg'),
  };
  const savePhoto = jest.fn(async () => {});
  return { picker, savePhoto, pick: createPick(picker as unknown as Picker, savePhoto) };
}

const options = { camera: 'front', saveToCameraRoll: true } as const;

test('a photo is returned even if the camera roll does not take it', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const { pick, picker, savePhoto } = setUp();
  savePhoto.mockRejectedValue(new Error('Disk full'));
  expect(await pick('camera', options)).toBe('file:///photo.jpg');
  expect(picker.launchCameraAsync).toHaveBeenCalledWith(expect.objectContaining({ cameraType: 'front' }));
  expect(savePhoto).toHaveBeenCalledWith('file:///photo.jpg');
  expect(warn).toHaveBeenCalledTimes(1);
});

test('a refused camera rejects with a text, and the library still works', async () => {
  const { pick, savePhoto } = setUp({ granted: false });
  await expect(pick('camera', options)).rejects.toBe('permissions not granted');
  expect(await pick('library', options)).toBe('file:///chosen.jpg');
  expect(savePhoto).not.toHaveBeenCalled();
});

test.each(['camera', 'library'] as const)('cancelling the %s gives nothing', async source => {
  expect(await setUp({ isCancelled: true }).pick(source, options)).toBeUndefined();
});
