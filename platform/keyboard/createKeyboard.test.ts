import type { KeyboardEvent } from 'react-native';
import { createKeyboard, type KeyboardEventListener } from './createKeyboard';

const windowHeight = 800;

/** A phone sends only the events of its own system. */
function openKeyboard(os: string, events: string[]) {
  const listeners = new Map<string, KeyboardEventListener>();
  const native = {
    dismiss() {},
    addListener(name: string, listener: KeyboardEventListener) {
      listeners.set(name, listener);
      return { remove: () => listeners.delete(name) };
    },
  };
  const heights: number[] = [];
  const stop = createKeyboard(native, os, () => windowHeight).subscribe({
    willShow: height => heights.push(height),
    willHide: () => heights.push(0),
  });
  const send = (height: number, screenY: number) => {
    const event = { endCoordinates: { height, screenY } } as KeyboardEvent;
    for (const name of events) listeners.get(name)?.(event);
  };
  return { heights, listeners, send, stop };
}

test.each([
  ['ios', 'keyboardWillShow', 'keyboardWillHide', 300],
  // Its height is that above the navigation bar.
  ['android', 'keyboardDidShow', 'keyboardDidHide', 252],
])('%s tells how much of the screen the keyboard covers', (os, show, hide, height) => {
  const showing = openKeyboard(os, [show]);
  showing.send(height, windowHeight - 300);
  expect(showing.heights).toEqual([300]);
  const hiding = openKeyboard(os, [hide]);
  hiding.send(0, windowHeight);
  expect(hiding.heights).toEqual([0]);
  hiding.stop();
  expect(hiding.listeners.size).toBe(0);
});
