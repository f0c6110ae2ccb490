import { createNews } from './news';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('an app that is still starting hears what it missed, in order and once', () => {
  const news = createNews();
  const heard: string[] = [];
  news.tell('host', 'url', 'first');
  news.tell('cast', 'sessionStarted', undefined);
  news.tell('host', 'url', 'second');

  const end = news.listen('host', (name, payload) => heard.push(`${name} ${payload}`));
  jest.runAllTimers();
  news.tell('host', 'url', 'third');
  end();
  news.forget();
  news.listen('host', name => heard.push(name));
  jest.runAllTimers();
  expect(heard).toEqual(['url first', 'url second', 'url third']);
});

test('a listener that fails is reported, and the others still hear', () => {
  const report = jest.spyOn(console, 'error').mockImplementation();
  const news = createNews();
  const heard = jest.fn();
  news.listen('host', () => {
    throw new Error('broken');
  });
  news.listen('host', heard);
  news.tell('host', 'url', 'x');
  expect(heard).toHaveBeenCalledTimes(1);
  expect(report).toHaveBeenCalledTimes(1);
});
