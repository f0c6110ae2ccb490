// Tests bookmark cues as used on a home screen: several bookmark buttons, each with a cue, in a scroll view.
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactNode, useContext, useState } from 'react';
import { View } from 'react-native';
import { BookmarkCueContext } from '@/app/design/buttons/BookmarkCueContext';
import { Text } from '@/platform/ui/text';
import { BookmarkCueProvider } from './BookmarkCueProvider';
import { CueContext } from './CueContext';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function HomeScreen({ children }: { children: ReactNode }) {
  const [shouldHideCue, setShouldHideCue] = useState(false);
  const hideCue = () => {
    setShouldHideCue(true);
    setTimeout(() => setShouldHideCue(false));
  };
  return (
    <CueContext value={{ shouldHideCue, hideCue }}>
      <Text onPress={hideCue}>Scroll</Text>
      {children}
    </CueContext>
  );
}

function Bookmark({ name, inputs }: { name: string; inputs?: unknown }) {
  const { cueAnchorRef, showCue } = useContext(BookmarkCueContext);
  return (
    <View ref={cueAnchorRef}>
      <Text onPress={() => showCue(inputs)}>{name}</Text>
      <Text onPress={() => showCue()}>{`${name} again`}</Text>
    </View>
  );
}

const signIn = jest.fn();

const Card = (props: { name: string; inputs?: unknown }) => (
  <BookmarkCueProvider
    render={({ renderBookmarkProfileCue }) => (
      <>
        <Bookmark {...props} />
        {renderBookmarkProfileCue({ onPress: inputs => signIn(props.name, inputs), anchor: 'left' })}
      </>
    )}
  />
);

function press(text: string) {
  fireEvent.press(screen.getByText(text));
  act(() => jest.advanceTimersByTime(0));
}
const cues = () => screen.queryAllByText('Sign in to bookmark this item').length;

beforeEach(() => {
  signIn.mockClear();
  render(
    <HomeScreen>
      <Card name="Film" inputs={{ item: 'film' }} />
      <Card name="Song" />
    </HomeScreen>,
  );
});

test('one cue at a time, until somebody scrolls', () => {
  press('Film');
  expect(cues()).toBe(1);
  press('Song');
  expect(cues()).toBe(1);
  press('Scroll');
  expect(cues()).toBe(0);
});

test('it leaves after ten seconds, counted anew each time it is opened', () => {
  press('Film');
  act(() => jest.advanceTimersByTime(9000));
  press('Scroll');
  press('Film');
  act(() => jest.advanceTimersByTime(9999));
  expect(cues()).toBe(1);
  act(() => jest.advanceTimersByTime(1));
  expect(cues()).toBe(0);
});

test('pressed, it signs in with what it was given last, and closes', () => {
  press('Film');
  press('Film again');
  press('Sign in to bookmark this item');
  expect(signIn.mock.calls).toEqual([['Film', { item: 'film' }]]);
  expect(cues()).toBe(0);
  press('Song');
  press('Sign in to bookmark this item');
  expect(signIn).toHaveBeenCalledTimes(1);
  expect(cues()).toBe(0);
});
