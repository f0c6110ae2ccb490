import { fakeHttp } from '@/platform/http/index.fake';
import { createCrash } from './createCrash';
import type { CrashReport } from './types';

/** What the phone keeps between two starts. */
let stored = '';

const start = (apiKey?: string) => {
  const crash = createCrash({
    address: '/crashes',
    file: {
      read: async () => stored,
      write: async text => {
        stored = text;
      },
    },
  });
  crash.init({ apiKey });
  return crash;
};

const settled = () => new Promise(resolve => setTimeout(resolve));

const sent = (): CrashReport['Details'][] => fakeHttp.asked.map(({ body = '' }) => JSON.parse(body).Details);

beforeEach(() => {
  stored = '';
  fakeHttp.reset();
  for (const level of ['error', 'warn'] as const) jest.spyOn(console, level).mockImplementation();
});

afterEach(() => jest.restoreAllMocks());

test('a report tells of its launch, of what caused it and of the 32 steps before it', async () => {
  const crash = start('key');
  crash.setCustomData({ device_os: 'android', db_version: '7' });
  crash.setVersion('1.2');
  crash.setUser('phone-1');
  for (let step = 1; step <= 40; step++) crash.breadcrumb({ message: `step ${step}`, level: 'info' });
  crash.send(new Error('Not saved', { cause: new TypeError('disk full') }), {
    customData: { db_version: '8' },
    tags: ['REDUX'],
  });
  crash.breadcrumb({ message: 'later', level: 'info' });
  await settled();

  const [report] = sent();
  expect(report).toMatchObject({
    Error: {
      ClassName: 'Error',
      Message: 'Not saved',
      FullStack: expect.stringMatching(/Not saved.*caused by: TypeError: disk full/s),
    },
    Version: '1.2',
    User: 'phone-1',
    Tags: ['REDUX'],
    CustomData: { device_os: 'android', db_version: '8' },
  });
  expect(report?.Error.StackTrace[0]?.FileName).toMatch(/createCrash\.test\.ts$/);
  expect(report?.Breadcrumbs.map(({ message }) => message)).toEqual(
    Array.from({ length: 32 }, (_, index) => `step ${index + 9}`),
  );
  expect(fakeHttp.asked[0]?.headers['x-api-key']).toBe('key');
  expect(stored).toBe('');
});

test('what is reported before the start leaves with it, through the same check', async () => {
  const crash = createCrash({ address: '/crashes', file: { read: async () => '', write: async () => {} } });
  for (const text of ['early', 'secret']) crash.send(text);
  await settled();
  expect(sent()).toEqual([]);

  crash.beforeSend(report => report.Details.Error.Message !== 'secret' && report);
  crash.init({ apiKey: 'key' });
  await settled();
  expect(sent().map(it => [it.Error.ClassName, it.Error.Message])).toEqual([['string', 'early']]);
});

test('while the service is away the newest 20 reports wait for the next start, and once taken they are gone', async () => {
  fakeHttp.answer = () => ({ status: 503 });
  const crash = start('key');
  for (let count = 1; count <= 25; count++) crash.send(new Error(`Failure\n${count}`));
  await settled();
  expect(sent()).toHaveLength(25);

  fakeHttp.reset();
  start('key').send(new Error('new'));
  await settled();
  const messages = sent().map(({ Error: { Message } }) => Message);
  expect(messages.sort()).toEqual(
    [...Array.from({ length: 20 }, (_, index) => `Failure\n${index + 6}`), 'new'].sort(),
  );
  expect(stored).toBe('');
});

test('without a key the console alone gets to know', async () => {
  const error = new Error('Not saved');
  start().send(error);
  await settled();
  expect(fakeHttp.asked).toEqual([]);
  expect(console.error).toHaveBeenCalledWith('Crash report', [], error);
});

test('an error that can not even be read reaches nobody as a second error', () => {
  const odd = new Error('odd');
  Object.defineProperty(odd, 'stack', {
    get: () => {
      throw new Error('no stack');
    },
  });
  expect(() => start('key').send(odd)).not.toThrow();
});
