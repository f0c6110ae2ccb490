import { fakeDevice } from '@/platform/device/index.fake';
import { fakeShare } from '@/platform/share/index.fake';
import { ShareDismissed } from '@/platform/share/ShareDismissed';
import { shareFile } from './shareFile';

beforeEach(() => fakeShare.reset());
afterEach(() => fakeDevice.reset());

test.each([
  ['android', '/a.pdf', 'file:///a.pdf'],
  ['android', 'file:///a.pdf', 'file:///a.pdf'],
  ['ios', '/a.pdf', '/a.pdf'],
] as const)('on %s the file %s is shared as %s, and the caller learns the outcome', async (os, path, url) => {
  fakeDevice.set({ os });
  const file = { name: 'Statement', mimeType: 'application/pdf' };
  const options = { ...file, path, onShareToApp: jest.fn(), onShareDialogClose: jest.fn() };
  await shareFile(options);
  expect(fakeShare.files).toEqual([{ ...file, url }]);
  expect(options.onShareDialogClose).not.toHaveBeenCalled();

  fakeShare.outcome = new ShareDismissed();
  await shareFile(options);
  expect(options.onShareToApp.mock.calls).toEqual([[{ app: 'Mail' }]]);
  expect(options.onShareDialogClose).toHaveBeenCalledTimes(1);
});
