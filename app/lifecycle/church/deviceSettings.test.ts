import { thunkServices } from '@/app/core/store/services';
import { settings, settingsInit } from '@/app/design/church/settingsSlice';
import { createAppStore } from '@/app/shell/start/store';
import { fakeAppearance } from '@/platform/appearance/index.fake';
import { fakeKeepAwake } from '@/platform/keepAwake/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { initKeepAwake, initStatusBar } from './deviceSettings';

test("the phone follows the church's rows, disabled ones too, until the user chooses", async () => {
  const row = (id: string, val: string, val_type = 'string') => ({ id, val, val_type, enabled: false });
  const store = createAppStore([{ slices: { settings } }], thunkServices);
  store.dispatch(
    settingsInit([
      row('defaults.keep_awake_on', 'true', 'boolean'),
      row('ui.titlebar.color', '#336699'),
      row('ui.titlebar.theme', 'dark'),
    ]),
  );

  store.dispatch(initStatusBar());
  expect(fakeAppearance.statusBar).toEqual({ color: '#2c5986', style: 'light' });

  await store.dispatch(initKeepAwake());
  expect(fakeKeepAwake.isKeptOn).toBe(true);

  fakeKeyValue.entries.set('KEEP_AWAKE', 'false');
  await store.dispatch(initKeepAwake());
  expect(fakeKeepAwake.isKeptOn).toBe(false);
});
