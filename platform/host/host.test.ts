import { createHost } from './createHost';

type Emit = (name: string, payload: unknown) => void;

function startHost() {
  let emit: Emit = () => {};
  const connect = jest.fn((given: Emit) => {
    emit = given;
  });
  const host = createHost(connect);
  return { host, connect, tell: (name: string, payload: unknown) => emit(name, payload) };
}

let warn: jest.SpyInstance;
beforeEach(() => {
  warn = jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

test('tells each listener until it has enough', () => {
  const { host, connect, tell } = startHost();
  expect(connect).not.toHaveBeenCalled();
  const heard: string[] = [];
  const end = host.on('url', ({ url }) => heard.push(`first ${url}`));
  host.on('url', ({ url }) => heard.push(`second ${url}`));
  expect(connect).toHaveBeenCalledTimes(1);

  tell('url', { url: 'app://meadow' });
  end();
  host.emit('url', { url: 'app://grace' });
  expect(heard).toEqual(['first app://meadow', 'second app://meadow', 'second app://grace']);
});

test.each([
  ['gcm_message_received', { message_uuid: 'a' }],
  ['gcm_message_received', { message_uuid: 'a', background: 'yes' }],
  ['gcm_message_received', { message_uuid: 'a', background: true, deep_link: 5 }],
  ['fetch_pending_messages', null],
  ['fetch_pending_messages', { pending_messages: ['a', 'b'] }],
  ['host_link_opened', {}],
  ['url', 'app://meadow'],
  ['downloadBytesWritten', '12'],
  ['toString', {}],
])('%s with %j is ignored, and later events still arrive', (name, payload) => {
  const { host, tell } = startHost();
  const listener = jest.fn();
  for (const event of [
    'gcm_message_received',
    'fetch_pending_messages',
    'host_link_opened',
    'url',
  ] as const) {
    host.on(event, listener);
  }
  tell(name, payload);
  expect(listener).not.toHaveBeenCalled();
  expect(warn).toHaveBeenCalledTimes(1);

  tell('url', { url: 'app://meadow' });
  expect(listener).toHaveBeenCalledWith({ url: 'app://meadow' });
});
