import { act, fireEvent, renderAsync, screen, waitFor } from '@testing-library/react-native';
import { getDevSettings, loadDevSettings } from '@/app/core/config/devSettings';
import { global } from '@/app/core/store/global';
import { thunkServices } from '@/app/core/store/services';
import type { AppStore } from '@/app/core/store/state';
import { createAppStore } from '@/app/shell/start/store';
import { tenantFeature } from '@/app/tenant/feature';
import { setVersionInfo } from '@/app/tenant/versions';
import { delay } from '@/lib/async/delay';
import { fakeAlert } from '@/platform/alert/index.fake';
import { back } from '@/platform/back/index.fake';
import { fakeCrash } from '@/platform/crash/index.fake';
import { fakeDevice } from '@/platform/device/index.fake';
import { fakeHttp } from '@/platform/http/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { Shell } from '@/platform/shell';
import { fakeShell } from '@/platform/shell/index.fake';
import type { DownloadReport } from '@/platform/shell/types';
import { fakeScanner } from '@/platform/ui/scanner/index.fake';
import { BundleDownloadScanner } from './BundleDownloadScanner';
import {
  getScannedBundleVersion,
  installBundleVersion,
  parseBundleJson,
  resetCurrentBundle,
} from './bundleOperations';
import { reinstallBundle, reinstallBundleSaga } from './reinstallBundleSaga';

const announced = {
  bundle_version: '1.0.0',
  bundle_url_ios: 'https://ios.example/1.0.0',
  bundle_url_android: 'https://android.example/1.0.0',
};
const code = { android: 'https://android.example/x', ios: 'https://ios.example/x', branch: 'x', time: 5 };

let store: AppStore;

/** The override as the next start finds it. */
async function readOverride() {
  await loadDevSettings();
  const { bundleOverrideVersion, bundleOverrideBranch, bundleOverrideTime } = getDevSettings();
  return [bundleOverrideVersion, bundleOverrideBranch, bundleOverrideTime];
}

beforeEach(async () => {
  for (const fake of [fakeAlert, fakeCrash, fakeDevice, fakeHttp, fakeKeyValue, fakeScanner, fakeShell])
    fake.reset();
  fakeShell.setEnvFile('.env');
  fakeKeyValue.entries.set('APP_VERSION', '1.0.0');
  await loadDevSettings();
  fakeHttp.answer = () => ({ body: announced });
  store = createAppStore(
    [
      { slices: { global }, sagas: [reinstallBundleSaga] },
      { ...tenantFeature, sagas: [] },
    ],
    thunkServices,
  );
});

test('a typed version is installed and kept, until the tester goes back to the announced one', async () => {
  expect(await installBundleVersion('$&2', store.dispatch)).toBe('$&2');
  expect(fakeShell.asked[0]).toEqual(['installBundleAsync', 'https://android.example/$&2', '$&2']);
  expect([fakeShell.nextBundle, ...(await readOverride())]).toEqual(['$&2', '$&2', null, null]);

  expect(await resetCurrentBundle(store.dispatch)).toBe('1.0.0');
  expect([fakeShell.nextBundle, ...(await readOverride())]).toEqual(['1.0.0', null, null, null]);
});

test.each([
  ['the server announces nothing', () => Object.assign(fakeHttp, { answer: () => ({ body: null }) })],
  [
    'the download is refused',
    () => Object.assign(fakeShell, { installation: { attributes: { StatusCode: '404' }, metrics: {} } }),
  ],
  ['the shell fails', () => Object.assign(fakeShell, { installation: new Error('disk full') })],
])('nothing changes when %s', async (_, fail) => {
  fail();
  await expect(installBundleVersion('2', store.dispatch)).rejects.toThrow();
  expect([fakeShell.nextBundle, ...(await readOverride())]).toEqual(['1.0.0', null, null, null]);
});

test.each([
  ['a URL', 'https://android.example/x'],
  ['no record', 'null'],
  ['only the other platform', JSON.stringify({ ...code, android: undefined })],
  ['no time', JSON.stringify({ ...code, time: 0 })],
  ['no branch', JSON.stringify({ ...code, branch: '' })],
])('a code with %s is invalid', (_, text) => expect(parseBundleJson(text)).toBeNull());

test.each([
  ['5.12.3', '5.12.999999'],
  ['5.12.3-beta.1', '5.12.999999'],
  ['build 7', '0.0.999999'],
])('shell %s runs scanned bundles as %s', (shell, version) =>
  expect(getScannedBundleVersion(shell)).toBe(version),
);

describe('the scanner', () => {
  async function open() {
    const goBack = jest.fn();
    await renderAsync(<BundleDownloadScanner onGoBack={goBack} />);
    return goBack;
  }
  const timeToInstall = 150;
  const scan = (text: string) =>
    act(async () => {
      fakeScanner.scan(text);
      await delay(timeToInstall);
    });
  const expectAlert = (title: string) => expect(fakeAlert.shown).toMatchObject([{ title }]);

  test('handles one code at a time, and restarts with the installed bundle', async () => {
    await open();
    await scan('https://example.com');
    await scan(JSON.stringify(code));
    expectAlert('Invalid QR Code');
    fakeAlert.press('OK');

    fakeShell.installation = new Error('disk full');
    await scan(JSON.stringify(code));
    expectAlert('Error installing bundle');
    fakeAlert.press('OK');

    let finish = (_: DownloadReport) => {};
    const download = new Promise<DownloadReport>(resolve => {
      finish = resolve;
    });
    jest.spyOn(Shell, 'installBundleAsync').mockReturnValueOnce(download);
    await scan(JSON.stringify(code));
    screen.getByText('Downloading...');
    await act(async () => {
      finish({ attributes: {}, metrics: {} });
      await delay(timeToInstall);
    });
    expectAlert('Restart to apply bundle');
    expect(screen.queryByText('Downloading...')).toBeNull();
    fakeAlert.press('Restart');
    expect(fakeShell.asked.at(-1)).toEqual(['reloadBundle', '1.0.999999']);
    expect(await readOverride()).toEqual(['1.0.999999', 'x', '5']);
  });

  test('says why it sees nothing, and leads back', async () => {
    fakeScanner.isCameraAllowed = false;
    const goBack = await open();
    screen.getByText('No access to camera');
    await fireEvent.press(screen.getByText('Go back'));
    back.press();
    expect(goBack).toHaveBeenCalledTimes(2);
  });
});

test('a bundle is reinstalled under a name of its own, and marked only when it is there', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  store.dispatch(setVersionInfo(announced));
  fakeShell.installation = new Error('disk full');
  store.dispatch(reinstallBundle());
  await waitFor(() => expect(fakeCrash.reports).toHaveLength(1));
  expect(fakeShell.nextBundle).toBe('1.0.0');

  fakeShell.reset();
  store.dispatch(reinstallBundle());
  await waitFor(() => expect(fakeAlert.shown).toMatchObject([{ title: 'Ready To Reinstall' }]));
  expect(fakeShell.nextBundle).toMatch(/^1\.0\.0-\d{4}-\d\d-\d\d-\d{6}$/);
});
