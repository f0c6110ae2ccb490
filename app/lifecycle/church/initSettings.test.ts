import { Analytics } from '@/app/core/analytics/analytics';
import { thunkServices } from '@/app/core/store/services';
import { getSetting } from '@/app/design/church/settings';
import { getSettings, settings } from '@/app/design/church/settingsSlice';
import { createAppStore } from '@/app/shell/start/store';
import { startWithContent } from '@/app/storage/content/content.fake';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { fakeFileSystem } from '@/platform/files/index.fake';
import { fakeSqlite } from '@/platform/sqlite/index.fake';
import { church as meadow } from '@/server/churches/meadow/church';
import { idOf } from '@/server/content/addresses';
import { contentFile } from '@/server/content/contentFile';
import { initSettings } from './initSettings';
import { onboardingAnalytics } from './onboardingAnalytics';

test('a church brings its settings and its analytics id; without readable content nothing of it stays', async () => {
  const church = { ...meadow, settings: { 'aws.app.id': 'a1' } };
  startWithContent(contentFile(church, { now: new Date('2026-03-04T12:00:00Z') }));
  const store = createAppStore([{ slices: { settings } }], thunkServices);
  const name = () => getSetting(getSettings(store.getState()), 'app.name.display');
  Analytics.updateDefaultAttributes({ identity_key: 'anna', campus_uuid: 'north' });

  await store.dispatch(initSettings());
  expect(name()).toBe(meadow.name);
  expect(fakeAnalytics.configs.at(-1)).toEqual({
    region: 'us-east-1',
    app_id: 'a1',
    cognito_id: null,
    application_uuid: idOf('meadow'),
    identity_key: 'anna',
    campus_uuid: 'north',
  });

  fakeSqlite.restart();
  fakeFileSystem.reset();
  await store.dispatch(initSettings());
  expect(name()).toBeUndefined();
  expect(fakeAnalytics.configs.at(-1)).toMatchObject({
    app_id: '',
    application_uuid: '',
    identity_key: 'anna',
  });
});

test('a reset forgets the church alone; a start without an identity forgets that too', () => {
  Analytics.updateDefaultAttributes({ identity_key: 'anna', campus_uuid: 'north' });
  onboardingAnalytics.reset();
  expect(Analytics.getSavedConfig()).toEqual({
    region: 'us-east-1',
    app_id: null,
    cognito_id: null,
    identity_key: 'anna',
    campus_uuid: 'north',
  });
  onboardingAnalytics.init('a2', 'meadow');
  expect(Analytics.getSavedConfig()).toMatchObject({
    app_id: 'a2',
    identity_key: undefined,
    campus_uuid: 'north',
  });
});
