import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import type { ViewInstance } from 'react-native';
import { BookmarkButtonLarge } from './BookmarkButtonLarge';
import { BookmarkCueContext } from './BookmarkCueContext';

test('the cue points at the button that was pressed', () => {
  const cueAnchorRef = createRef<ViewInstance>();
  const anchors: unknown[] = [];
  const press = () => anchors.push(cueAnchorRef.current);
  render(
    <BookmarkCueContext value={{ cueAnchorRef, showCue() {}, hideCue() {} }}>
      <BookmarkButtonLarge onPress={press} />
      <BookmarkButtonLarge onPress={press} isBookmarked />
    </BookmarkCueContext>,
  );
  const last = cueAnchorRef.current;
  expect(last).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'Add bookmark' }));
  fireEvent.press(screen.getByRole('button', { name: 'Remove bookmark' }));
  expect(anchors[0]).not.toBe(last);
  expect(anchors[1]).toBe(last);
});
