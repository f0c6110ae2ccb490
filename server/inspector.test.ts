import { type RunningServer, startServer } from './startServer';

let server: RunningServer;
beforeEach(async () => {
  server = await startServer({ port: 0 });
});
afterEach(() => server.stop());

async function ask(method: string, path: string, body?: object, options: RequestInit = {}) {
  const request = { method, body: body && JSON.stringify(body), ...options };
  const reply = await fetch(`${server.url}/inspector/${path}`, request);
  return { status: reply.status, body: await reply.json() };
}
const fetchCommands = async () => (await ask('GET', 'commands')).body.commands;

test('each command is handed out once, to an app that is still there', async () => {
  const leaving = new AbortController();
  const left = ask('GET', 'commands', undefined, { signal: leaving.signal }).catch(() => 'left');
  setTimeout(() => leaving.abort(), 100);
  expect(await left).toBe('left');

  const waiting = fetchCommands();
  await ask('POST', 'commands', { command: 'help' });
  expect(await waiting).toEqual(['help']);
  await ask('POST', 'commands', { command: 'profile/sign_in' });
  expect(await fetchCommands()).toEqual(['profile/sign_in']);
});

test('the last 200 entries are kept, with the newest state', async () => {
  const entry = (number: number) => ({ name: `ACTION ${number}`, preview: '', value: null });
  const send = (numbers: number[], appState: object | null) =>
    ask('POST', 'entries', { entries: numbers.map(entry), appState });
  await send(
    Array.from({ length: 150 }, (_, index) => index + 1),
    { tab: 'home' },
  );
  await send(
    Array.from({ length: 100 }, (_, index) => index + 151),
    null,
  );
  const { entries, appState } = (await ask('GET', 'entries')).body;
  expect([entries.length, entries[0], entries.at(-1).name]).toEqual([
    200,
    { ...entry(250), id: 250 },
    'ACTION 51',
  ]);
  expect(appState).toEqual({ tab: 'home' });
});

test('another site can’t send commands', async () => {
  const headers = { origin: 'null' };
  expect((await ask('POST', 'commands', { command: 'help' }, { headers })).status).toBe(403);
});
