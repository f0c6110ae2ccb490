import { getSideAfterDrag } from './sideAfterDrag';

test.each([
  // The actions are 100 points wide, and half of them must be visible.
  { distance: 51, side: 'left' },
  { distance: 50, side: undefined },
  { distance: -51, side: 'right' },
  { distance: -26, threshold: 25, side: 'right' },
  { distance: -24, threshold: 25, side: undefined },
  // Back over the open side, and on to the other one.
  { distance: -49, openSide: 'left', side: 'left' },
  { distance: -51, openSide: 'left', side: undefined },
  { distance: -200, openSide: 'left', side: undefined },
  { distance: 30, openSide: 'right', threshold: 25, side: undefined },
  // Further outwards.
  { distance: 80, openSide: 'left', side: 'left' },
  // A side without actions.
  { distance: 80, widths: { left: 0, right: 100 }, side: undefined },
] as const)('a drag by $distance on a row open at $openSide leaves $side', ({ side, ...drag }) => {
  expect(getSideAfterDrag({ widths: { left: 100, right: 100 }, ...drag })).toBe(side);
});
