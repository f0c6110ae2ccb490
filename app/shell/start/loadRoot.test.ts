/*
 * Checks that `loadRoot` resizes the window before anything reads the size tokens.
 */
import { loadDevSettings } from '@/app/core/config/devSettings';
import { fakeDevice } from '@/platform/device/index.fake';
import { fakeShell } from '@/platform/shell/index.fake';
import { loadRoot } from './loadRoot';

jest.mock('@/catalogue/ComponentCatalogue', () => ({ ComponentCatalogue: () => null }));

test('on an iPad the catalogue takes its sizes from a phone’s window', async () => {
  fakeShell.setEnvFile('.env');
  fakeDevice.set({ os: 'ios', isPad: true });
  await loadDevSettings('{"isCatalogueEnabled":true}');
  await loadRoot();
  // A static import at the top would evaluate the tokens before `loadRoot` changes the window, and
  // the width would stay the old one.
  const { Metrics } = await import('@/app/design/tokens/metrics');
  expect(Metrics.fullWidth).toBe(390);
});
