/*
 * Presses every button that a card shows and compares the ordered log of callbacks and their
 * arguments, so a button that is absent or does nothing shows up as a missing entry.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { MiniCard, type MiniCardProps } from './MiniCard';

const withFooter = { showFooter: true, bookmark: { id: 'mark' } };

test.each<[string, Partial<MiniCardProps>, string[]]>([
  ['without a bookmark record', { showFooter: true }, ['open talk']],
  ['not bookmarked', withFooter, ['open talk', 'add mark talk', 'share']],
  ['bookmarked', { ...withFooter, isBookmarked: true }, ['open talk', 'remove mark talk', 'share']],
  ['unavailable', { ...withFooter, isUnavailable: true }, ['open talk']],
])('pressing every button of a card that is %s', (_, props, expected) => {
  // The bookmark callbacks log the bookmark's id before the item's uuid, as in `add mark talk`;
  // sharing passes no arguments.
  const calls: string[] = [];
  const log =
    (name: string) =>
    (...args: string[]) =>
      calls.push([name, ...args].join(' '));
  render(
    <MiniCard
      uuid="talk"
      title="A talk"
      width={150}
      onPress={log('open')}
      onAddBookmark={log('add')}
      onRemoveBookmark={log('remove')}
      onPressShare={log('share')}
      {...props}
    />,
  );
  // Disabled buttons are found and pressed too, but their handlers don't run, so an unavailable
  // card logs only `open talk`.
  for (const button of screen.getAllByRole('button')) fireEvent.press(button);
  expect(calls).toEqual(expected);
});
