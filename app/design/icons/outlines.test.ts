import { runtime } from '@/platform/runtime';
import { fontFamily } from './glyphs';
import { allOutlines, outlineOf } from './outlines';

test('the background loading goes on only while nothing moves on the screen', async () => {
  let rest = () => {};
  jest.spyOn(runtime, 'afterInteractions').mockImplementation(
    () =>
      new Promise(resolve => {
        rest = resolve;
      }),
  );
  const settle = () => new Promise(setImmediate);
  const outlines = () => ['bin-1', 'magnifier'].map(name => Boolean(outlineOf(name, fontFamily)));

  void allOutlines.preload();
  await settle();
  expect(outlines()).toEqual([false, false]);
  rest();
  await settle();
  expect(outlines()).toEqual([true, false]);
  rest();
  await settle();
  expect(outlines()).toEqual([true, true]);
});
