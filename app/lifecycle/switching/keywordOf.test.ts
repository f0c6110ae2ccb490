import { keywordOf } from './keywordOf';

test.each([
  ['lighthouse', 'lighthouse'],
  ['app://lighthouse?utm_source=x', 'lighthouse'],
  ['https://open.example/go/lighthouse/#top', 'lighthouse'],
  ['app://saint%20paul', 'saint paul'],
  ['app://half%', 'half%'],
  ['app://', ''],
  ['https://open.example//', ''],
  ['app://content/container/1', undefined],
  ['app://content/container/1/item/2?utm_medium=push', undefined],
  ['app://static/ProfileScreen/', undefined],
  ['app://static/SettingsScreen', undefined],
])('%s names the church %s', (link, keyword) => expect(keywordOf(link)).toBe(keyword));
