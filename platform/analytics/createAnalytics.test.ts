import { createAnalytics } from './createAnalytics';

const event = { event: 'AppLaunched', metrics: { Duration: 12 } };
const config = { region: 'us', identity_key: 'secret-key' };

const post = jest.fn();
const logged = (['log', 'warn', 'error'] as const).map(level =>
  jest.spyOn(console, level).mockImplementation(),
);

beforeEach(() => {
  post.mockReset().mockResolvedValue({ ok: true });
  globalThis.fetch = post;
});

afterAll(() => jest.restoreAllMocks());

test('an event goes to the address with its configuration', () => {
  createAnalytics('https://events.example').saveEvent(event, config);
  expect(post).toHaveBeenCalledWith('https://events.example', expect.objectContaining({ method: 'POST' }));
  expect(JSON.parse(post.mock.lastCall[1].body)).toEqual({ ...event, config });
});

test('without an address, nothing is sent or logged', () => {
  const analytics = createAnalytics(undefined);
  analytics.init(config);
  analytics.saveEvent(event, config);
  expect(post).not.toHaveBeenCalled();
  for (const level of logged) expect(level).not.toHaveBeenCalled();
});
