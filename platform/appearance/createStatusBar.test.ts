import { createStatusBar } from './createStatusBar';
import type { StatusBar } from './types';

test('a pushed look goes when it is popped, also in another order, and shows what was set meanwhile', () => {
  let shown: StatusBar = {};
  const { setStatusBar, pushStatusBar } = createStatusBar(look => {
    shown = look;
  });
  setStatusBar({ color: 'blue', style: 'dark' });
  const popFirst = pushStatusBar({ style: 'light' });
  const popSecond = pushStatusBar({ style: 'dark' });
  popFirst();
  setStatusBar({ color: 'green', style: 'light' });
  expect(shown).toEqual({ color: 'green', style: 'dark' });
  popSecond();
  popSecond();
  expect(shown).toEqual({ color: 'green', style: 'light' });
});
