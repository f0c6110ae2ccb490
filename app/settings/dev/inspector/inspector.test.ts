/** @jest-environment node */
import type { NavigationState } from '@react-navigation/native';
import { type Action, createReducer } from '@reduxjs/toolkit';
import { call, take } from 'typed-redux-saga';
import { Analytics } from '@/app/core/analytics/analytics';
import { loadDevSettings } from '@/app/core/config/devSettings';
import { type InspectorEntry, registerDevTools } from '@/app/core/devTools';
import { global } from '@/app/core/store/global';
import { thunkServices } from '@/app/core/store/services';
import { logNavigationState } from '@/app/shell/navigators/root/logNavigationState';
import { createAppStore } from '@/app/shell/start/store';
import { fakeCrash } from '@/platform/crash/index.fake';
import { fakeHttp } from '@/platform/http/index.fake';
import { fakeShell } from '@/platform/shell/index.fake';
import { createInspector, getInspectorUrl } from './devInspector';

/** What the inspector has received. The newest comes last. */
let entries: InspectorEntry[];
let appState: unknown;
/** Commands that the app hasn't fetched yet. */
let commands: string[];
let isReachable: boolean;

const jwt = 'eyJhbGciOiJIUzI1NiJ9.secret-3';
const never = new Promise<never>(() => {});

const answer: typeof fakeHttp.answer = ({ method, url, body }) => {
  if (!isReachable) throw new Error('No inspector');
  if (method === 'POST') {
    const batch = JSON.parse(String(body));
    entries.push(...batch.entries);
    appState = batch.appState ?? appState;
  }
  if (method === 'DELETE') entries = [];
  if (!url.endsWith('/commands')) return { body: {} };
  return commands.length > 0 ? { body: { commands: commands.splice(0) } } : never;
};

/** With a slice that holds a secret, and a saga that fails on each "CRASH". */
function start() {
  const inspector = createInspector();
  registerDevTools({ feature: {}, getTesterMenuSwitch: () => undefined, inspector });
  const auth = createReducer({ accessToken: 'secret-1', places: new Map([['home', 1]]) }, () => {});
  function* crashing() {
    yield* call(function* failing() {
      yield* take('CRASH');
      throw new Error(`broken: ${jwt}`);
    });
  }
  const feature = { slices: { global, auth: auth as never }, sagas: [crashing] };
  return { ...createAppStore([feature], thunkServices), inspector };
}

const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);
const names = () => entries.map(({ name }) => name);

beforeEach(() => {
  jest.useFakeTimers();
  fakeCrash.reset();
  fakeHttp.reset();
  fakeHttp.answer = answer;
  entries = [{ name: 'of an earlier run', preview: '', value: null }];
  appState = undefined;
  commands = [];
  isReachable = true;
});
afterEach(async () => {
  jest.useRealTimers();
  fakeShell.reset();
  await loadDevSettings();
  registerDevTools({ feature: {}, getTesterMenuSwitch: () => undefined });
});

async function run(command: string): Promise<InspectorEntry> {
  commands = [command];
  start();
  await pass(1000);
  return entries.at(-1)!;
}

test('actions and state arrive without secrets, and failed sagas are still reported', async () => {
  const { dispatch } = start();
  const payload = { code: '123456', token: 'secret-2', signInSession: 'secret-4', name: 'Hannah' };
  dispatch({ type: 'SIGN_IN', payload } as Action);
  dispatch({ type: 'CRASH' });
  await pass(1000);

  expect(entries).toContainEqual({
    name: 'SIGN_IN',
    preview: expect.stringContaining('Hannah'),
    value: {
      payload: {
        code: '[SANITIZED]',
        token: '[SANITIZED]',
        signInSession: '[SANITIZED]',
        name: 'Hannah',
      },
    },
  });
  expect(appState).toMatchObject({ auth: { accessToken: '[SANITIZED]', places: { home: 1 } } });
  expect(JSON.stringify([entries, appState])).not.toContain('secret');
  expect(entries).toContainEqual({
    name: 'Saga failed',
    preview: 'failing',
    value: 'Error: broken: [SANITIZED]',
  });
  expect(names()).not.toContain('of an earlier run');
  expect(fakeCrash.reports).toHaveLength(1);
});

test.each([
  [{ isLoggingAnalytics: true }, ['Analytics']],
  [{ isLoggingNavigation: true }, ['Navigation State']],
  [{}, []],
])('with %j the app’s own entries are %j', async (inspector, expected) => {
  fakeShell.setEnvFile('.env.cat');
  await loadDevSettings(JSON.stringify({ inspector }));
  start();
  Analytics.saveEvent({ event: 'TabOpened' });
  logNavigationState({ index: 0, routes: [{ key: 'app', name: 'App' }] } as unknown as NavigationState);
  await pass(1000);
  expect(names().filter(name => ['Analytics', 'Navigation State'].includes(name))).toEqual(expected);
});

test('without an inspector the newest 200 entries wait, and nothing is reported', async () => {
  isReachable = false;
  const { dispatch } = start();
  for (let number = 1; number <= 250; number += 1) dispatch({ type: `ACTION ${number}` });
  await pass(60_000);
  expect(fakeHttp.asked.length).toBeLessThan(40);
  expect(fakeCrash.reports).toEqual([]);

  isReachable = true;
  entries = [];
  await pass(10_000);
  expect([names().length, names()[0], names().at(-1)]).toEqual([200, 'ACTION 51', 'ACTION 250']);
});

test.each(['', 'help'])('"%s" lists all commands with an example', async text => {
  const { name, value } = await run(text);
  expect(name).toBe('All Actions');
  expect(value).toMatchObject({
    profile: {
      sign_in: { exampleCommand: 'profile/sign_in?number=021+555+0199&countryCode=NZL' },
    },
    messages: { load_messages: { exampleCommand: 'messages/load_messages' } },
  });
});

test.each(['profile', 'profile/unknown', 'constructor/x', '__proto__/x', 'profile/sign_in/x'])(
  'the command "%s" does not exist',
  async text => expect((await run(text)).preview).toBe('Custom action not found'),
);

test('a command runs inside the app, whatever else its query says', async () => {
  const { name, preview, value } = await run('messages/load_messages?more=1');
  expect([name, preview, value]).toEqual(['messages/load_messages', '{"value":"OK"}', 'OK']);
  expect(names()).toContain('LOAD_MESSAGES_FROM_USER_DATA/TRIGGER');
});

test.each([
  ['', 'http://inspector.example'],
  ['192.168.1.5', 'http://192.168.1.5:8420'],
  ['192.168.1.5:9000', 'http://192.168.1.5:9000'],
])('the host "%s" is reached at %s', (host, url) => expect(getInspectorUrl(host)).toBe(url));
