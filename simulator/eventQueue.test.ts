import { createEventQueue } from './eventQueue';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('an app that is still starting hears what it missed, in order and once', () => {
  const eventQueue = createEventQueue();
  const heard: string[] = [];
  eventQueue.tell('host', 'url', 'first');
  eventQueue.tell('cast', 'sessionStarted', undefined);
  eventQueue.tell('host', 'url', 'second');

  const end = eventQueue.listen('host', (name, payload) => heard.push(`${name} ${payload}`));
  jest.runAllTimers();
  eventQueue.tell('host', 'url', 'third');
  end();
  eventQueue.forget();
  eventQueue.listen('host', name => heard.push(name));
  jest.runAllTimers();
  expect(heard).toEqual(['url first', 'url second', 'url third']);
});

test('a listener that fails is reported, and the others still hear', () => {
  const report = jest.spyOn(console, 'error').mockImplementation();
  const eventQueue = createEventQueue();
  const heard = jest.fn();
  eventQueue.listen('host', () => {
    throw new Error('broken');
  });
  eventQueue.listen('host', heard);
  eventQueue.tell('host', 'url', 'x');
  expect(heard).toHaveBeenCalledTimes(1);
  expect(report).toHaveBeenCalledTimes(1);
});
