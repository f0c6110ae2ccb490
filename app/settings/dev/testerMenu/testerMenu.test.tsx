/*
 * Drives the tester menu through its rendered rows, on a real store with fakes in place of the
 * platform. Each test starts from reset fakes, freshly loaded dev settings and a new store, then
 * mostly opens the menu as a developer request would. Results are read where they end up: in the
 * store's overrides, in the fake key-value entries, in the count of restarts, or on the screen.
 * Two helpers for flags are also called directly, without rendering.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { loadDevSettings } from '@/app/core/config/devSettings';
import type { FeatureFlag } from '@/app/core/config/flagTables';
import { global } from '@/app/core/store/global';
import { thunkServices } from '@/app/core/store/services';
import { getSettings, settingsInit } from '@/app/design/church/settingsSlice';
import { designFeature } from '@/app/design/feature';
import { ErrorBoundary } from '@/app/shell/failure/ErrorBoundary';
import { createAppStore } from '@/app/shell/start/store';
import { resetUserDataMigration } from '@/app/storage/userData/initUserData';
import { startWithoutUserData } from '@/app/storage/userData/userData.fake';
import { delay } from '@/lib/async/delay';
import { fakeAlert } from '@/platform/alert/index.fake';
import { back } from '@/platform/back/index.fake';
import { fakeDeveloper } from '@/platform/developer/index.fake';
import { fakeFileSystem } from '@/platform/files/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { fakeRuntime } from '@/platform/runtime/index.fake';
import { restoreForTest } from '@/platform/savedState/restoreForTest.fake';
import { fakeShell } from '@/platform/shell/index.fake';
import { Text } from '@/platform/ui/text';
import { ClearableUserDataDatabase } from './clearData';
import { listFlags, toggleFlag } from './FeatureFlagsSection';
import { TesterDrawer } from './TesterDrawer';

/**
 * Holds just the global and design slices, the latter with the church settings that the override
 * rows read and change.
 */
const startStore = () => createAppStore([{ slices: { global } }, designFeature], thunkServices);

let store: ReturnType<typeof startStore>;

const app = (
  <ErrorBoundary>
    <TesterDrawer>
      <Text>The app</Text>
    </TesterDrawer>
  </ErrorBoundary>
);

/** While the menu slides, it takes no touches. */
const sliding = (start: () => void) =>
  act(async () => {
    // The slide in useDrawer lasts 200 ms, so waiting 250 ms inside act lets it end and its state
    // updates settle before the next press.
    start();
    await delay(250);
  });

/**
 * Leaves the menu open and at rest. The store is looked up at the call, so whatever a test
 * dispatched beforehand is already in the first render.
 */
async function open() {
  await render(<Provider store={store}>{app}</Provider>);
  await sliding(fakeDeveloper.requestMenu);
}

const press = (name: string) => fireEvent.press(screen.getByText(name));
/**
 * Takes the last match when several switches share the name. The assertion on the result holds
 * because getAllByRole throws when there is no match at all.
 */
const toggle = (name: string) => fireEvent.press(screen.getAllByRole('switch', { name }).at(-1)!);
const isOn = (name: string) =>
  screen.getAllByRole('switch', { name }).at(-1)!.props.accessibilityState.checked;

/** What the next start finds. */
const savedSettings = () => JSON.parse(fakeKeyValue.entries.get('dev_settings') ?? '{}');

// The order counts: the fakes are emptied before the dev settings load, so entries and restarts of
// an earlier test can't leak in, and the store is created last.
beforeEach(async () => {
  for (const fake of [fakeAlert, fakeKeyValue, fakeRuntime, fakeShell]) fake.reset();
  fakeShell.setEnvFile('.env');
  await loadDevSettings();
  await startWithoutUserData();
  store = startStore();
});
afterAll(() => fakeShell.reset());

test('settings are overridden at once, until they are the church’s own again', async () => {
  const [darkMode, primary] = ['app.dark_mode.enabled', 'ui.color.primary'];
  const row = (id: string, val: string, val_type = 'string') => ({ id, val, val_type, enabled: true });
  store.dispatch(settingsInit([row(darkMode, 'true', 'boolean'), row(primary, '#336699')]));
  const current = () => getSettings(store.getState());
  // The overrides are keyed by setting, so the list of keys tells which settings are overridden,
  // whatever their values.
  const overrides = () => [...store.getState().settings.overrides.keys()];
  await open();
  await press('Settings Overrides');

  await toggle('Dark Mode');
  await toggle('Primary Color');
  expect([current().get(darkMode), current().getEnabled(primary)]).toEqual([false, false]);
  await toggle('Dark Mode');
  await toggle('Primary Color');
  // Empty, and not two entries with the original values: the second toggle of each row reports
  // what the church already has, for the color the pair of on and #336699, and that removes the
  // override.
  expect(overrides()).toEqual([]);

  // The label is made of the row's title and its current color, so finding it also proves that the
  // color is back.
  await fireEvent.press(screen.getByLabelText('Primary Color: #336699'));
  await fireEvent.changeText(screen.getByLabelText('Hex color'), '#112233');
  await fireEvent.press(screen.getByLabelText('Use this color'));
  expect(current().get(primary)).toBe('#112233');

  // Without a color of its own, the church has it switched off.
  await toggle('Dark Mode Primary Color');
  // An assertion in itself, since getByLabelText throws when nothing matches. The color is the
  // blue that the row falls back to.
  screen.getByLabelText('Dark Mode Primary Color: #1173BC');
  await press('Reset all settings');
  expect(overrides()).toEqual([]);
});

test('a working copy outlives the closing of the menu, and counts from the next start', async () => {
  await open();
  await toggle('Disable Breadcrumb');
  await press('Feature Flags');
  await toggle('DARK_MODE');
  await sliding(back.press);
  // Closing the menu saves nothing; the changes live on in memory until they are applied.
  expect(fakeKeyValue.entries.has('dev_settings')).toBe(false);

  await sliding(fakeDeveloper.requestMenu);
  expect([isOn('Disable Breadcrumb'), isOn('DARK_MODE')]).toEqual([true, false]);
  await press('Apply & Restart');
  // The restart follows asynchronously after the press, so it is awaited before the saved entry is
  // read.
  await waitFor(() => expect(fakeRuntime.restarts).toBe(1));
  expect(savedSettings()).toMatchObject({
    isSagaBreadcrumbDisabled: true,
    featureFlagOverrides: { DARK_MODE: false },
  });
});

test('a flag is overridden where it differs from the build, and toggled back without a trace', () => {
  const flag = (name: string, enabled: boolean) => ({ name, enabled, createdOn: '' }) as FeatureFlag;
  const flags = [flag('VIDEO', true), flag('AUDIO', false)];
  // Each flag stands for one case: the override of VIDEO repeats the build's true and doesn't
  // count as one, while that of AUDIO turns false into true.
  const overrides = { VIDEO: true, AUDIO: true };
  const [audio, video] = listFlags(overrides, flags);
  expect(audio).toMatchObject({ name: 'AUDIO', enabled: true, overridden: true });
  expect(video).toMatchObject({ name: 'VIDEO', enabled: true, overridden: false });
  // Toggling AUDIO brings it back to the build's false, so its entry disappears and the one for
  // VIDEO stays untouched. In the next line VIDEO leaves the build's true, so false has to be
  // stored.
  expect(toggleFlag(overrides, audio!)).toEqual({ VIDEO: true });
  expect(toggleFlag({}, video!)).toEqual({ VIDEO: false });
});

// Rendered without a Provider: the menu has to open all the same, with the sections that need no
// store.
test('without a store there are no settings to override', async () => {
  await render(app);
  await sliding(fakeDeveloper.requestMenu);
  expect(screen.queryByText('Settings Overrides')).toBeNull();
  screen.getByText('Feature Flags');
});

describe('"Clear Data"', () => {
  const userData = new ClearableUserDataDatabase();
  // The table sqlite_master lists everything defined in the database, so an empty answer means
  // that no table or index is left.
  const listTables = () => userData.sqlDriver.executeSQL('SELECT name FROM sqlite_master');

  // Puts an entry into the storage first, so that there is something to delete. The first press is
  // on the menu's row, the second on the button of the same name in the alert that asks for
  // confirmation.
  async function clearData() {
    await restoreForTest(store);
    fakeKeyValue.entries.set('root', 'sign-in');
    await open();
    await press('Clear Data');
    await act(async () => fakeAlert.press('Clear Data'));
  }

  test('leaves nothing, not even what the running app would save', async () => {
    await clearData();
    await waitFor(() => expect(fakeRuntime.restarts).toBe(1));
    // The running store still holds its state after the clearing, and a late save must not write
    // it back.
    await store.savedState.save();
    expect([...fakeKeyValue.entries.keys()]).toEqual([]);
    expect(await listTables()).toEqual([]);

    // The next start builds the tables anew.
    resetUserDataMigration();
    expect(await userData.executeSQL('SELECT * FROM sermon_note_user')).toEqual([]);
  });

  test('says when a step fails, and restarts', async () => {
    jest.spyOn(console, 'warn').mockImplementation();
    // Makes the removal of files fail, to reach the path that reports the error.
    fakeFileSystem.failing.remove = new Error('busy');
    await clearData();
    await waitFor(() => expect(fakeAlert.shown).toMatchObject([{ title: 'Data could not be cleared' }]));
    // On a failure the restart waits for the button in the alert, so the message can be read
    // first.
    expect(fakeRuntime.restarts).toBe(0);
    fakeAlert.press('Restart');
    expect(fakeRuntime.restarts).toBe(1);
  });
});

test('a crash while rendering shows the error screen, with what the error says for support', async () => {
  // React logs errors thrown while rendering; the mock keeps this expected one out of the test
  // output.
  jest.spyOn(console, 'error').mockImplementation();
  await open();
  await press('Crash during rendering');
  for (const fact of [
    'Module name: check-in',
    'Error String: abc',
    'Error Number: 123',
    'Error Boolean: true',
  ]) {
    // Throws when the text is missing, so the loop needs no expect. The values are those that
    // createTestError puts into its info.
    screen.getByText(fact);
  }
});
