/*
 * Drives the cropper's screen with layout, touch, key and accessibility events, and checks the
 * region that its Choose button reports. `show` renders it and returns a function that presses the
 * button, which a test can call again after further input.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { CropperView } from './CropperView';

const square = { width: 800, height: 800 };

/** The frame is 300 points wide. */
function show(imageSize = { width: 1200, height: 600 }, shape = square) {
  const onChoose = jest.fn();
  render(<CropperView uri="file:///a.jpg" {...{ imageSize, shape, onChoose }} onCancel={jest.fn()} />);
  // Less the margin of 20 on each side this leaves 300 by 560, so a square frame is 300 wide. Over
  // an image of 1200 by 600 it covers 600 pixels at zoom 1: one point is two pixels.
  send('onLayout', { layout: { width: 340, height: 600 } });
  return () => {
    fireEvent.press(screen.getByRole('button', { name: 'Choose' }));
    return onChoose.mock.lastCall[0];
  };
}

const send = (name: string, nativeEvent: object) =>
  fireEvent(screen.getByLabelText(/^Picture/), name, { nativeEvent });
/**
 * `touches` are the fingers on the screen after the event, so an 'End' names those that remain.
 */
const touch = (phase: 'Start' | 'Move' | 'End', ...xs: number[]) =>
  send(`onResponder${phase}`, { touches: xs.map(pageX => ({ pageX, pageY: 0 })) });

test.each([
  [{ width: 1200, height: 600 }, square, { originX: 300, originY: 0, width: 600, height: 600 }],
  [
    { width: 333, height: 999 },
    { width: 2000, height: 826 },
    { originX: 0, originY: 431, width: 333, height: 138 },
  ],
  [
    { width: 1, height: 1 },
    { width: 2000, height: 826 },
    { originX: 0, originY: 0, width: 1, height: 1 },
  ],
])('starts with the largest centered part of %j', (imageSize, shape, region) => {
  expect(show(imageSize, shape)()).toEqual(region);
});

// Moving 50 points right takes 100 pixels off the origin of 300. What the finger overshoots at the
// edge isn't saved up: 10 points back move the image by 20 pixels at once.
test('the image follows a finger, and stops at its edge', () => {
  const choose = show();
  touch('Start', 100);
  touch('Move', 150);
  expect(choose()).toMatchObject({ originX: 200, originY: 0 });
  touch('Move', 900);
  expect(choose()).toMatchObject({ originX: 0 });
  touch('Move', 890);
  expect(choose()).toMatchObject({ originX: 20 });
});

// The spread grows from 100 to 200 around the same midpoint, so the zoom is 2 and the region 300
// pixels wide.
test('a pinch zooms, and fingers that land or lift do not move the image', () => {
  const choose = show();
  touch('Start', 100);
  touch('Start', 100, 200);
  touch('Move', 50, 250);
  touch('End', 250);
  touch('Move', 250);
  expect(choose()).toEqual({ originX: 450, originY: 150, width: 300, height: 300 });
});

// The zoom stops at 5, where 120 pixels fill the frame and a pixel is 2.5 points. The arrow's 20
// points are then 8 pixels: the vertical origin goes from 240 to 232.
test('zooming out from a corner keeps the frame filled', () => {
  const choose = show();
  for (let presses = 0; presses < 20; presses++) send('onKeyDown', { key: '+' });
  touch('Start', 0);
  touch('Move', -9000);
  send('onAccessibilityAction', { actionName: 'ArrowDown' });
  expect(choose()).toEqual({ originX: 1080, originY: 232, width: 120, height: 120 });
  for (let presses = 0; presses < 20; presses++) send('onKeyDown', { key: '-' });
  expect(choose()).toEqual({ originX: 600, originY: 0, width: 600, height: 600 });
});
