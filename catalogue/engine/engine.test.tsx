// Tests the catalogue engine with a few stories: selecting them, pressing their controls and changing knobs.
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Component, type ComponentType, memo } from 'react';
import { Text } from 'react-native';
import { action, describe as describeValue } from './action';
import { createCatalogueRoot } from './createCatalogueRoot';
import { boolean, color, number, select, text } from './knobs';
import { createSession, type Session } from './session';
import { addDecorator, configure, makeDecorator, storiesOf } from './stories';

/**
 * Takes no props and is memoized, so a render of its parent stops here. It can follow its knob
 * only through the context that `text` reads.
 */
const Reader = memo(() => <Text>inside: {text('greeting', 'Hello')}</Text>);

/**
 * Throws at every render, so a second attempt by React fails as well.
 */
class Broken extends Component {
  override render(): never {
    throw new Error('The lamp is out');
  }
}

/**
 * These two serve as the choices of a select, which shows that a choice may be any value, even a
 * function. `double` is also used for its name in the last test.
 */
const double = (value: number) => value * 2;
const half = (value: number) => value / 2;

/**
 * Untouched, "Rule" shows double(8), which is 16. "Empty" is registered without a story on
 * purpose, for the first test.
 */
function loadStories() {
  storiesOf('Components|Lamp')
    .add('Lit', () => <Text onPress={action('press lamp')}>lamp {color('primaryColor', '#112233')}</Text>)
    .add('Reader', () => <Reader />)
    .add('Rule', () => <Text>{select('rule', { double, half }, double)(number('watt', 8))}</Text>);
  storiesOf('Components|Empty');
  storiesOf('Components|Broken').add('default', () => <Broken />);
}

/**
 * Reads a knob with the same label as the one in "Lit", but with another initial color, so that a
 * mix-up of the two would show.
 */
const withFrame = (Story: ComponentType) => (
  <>
    <Text>
      frame {color('primaryColor', '#445566')} {String(boolean('isDark', false))}
    </Text>
    <Story />
  </>
);

/**
 * Covers the other way to write a decorator: the wrapper gets the story's name from the context
 * and its options from the call below, `{ name: 'kitchen' }`.
 */
const withRoom = makeDecorator({
  name: 'withRoom',
  parameterName: 'room',
  wrapper: (getStory, { story }, { options }: { options: { name: string } }) => (
    <>
      <Text>
        {story} in the {options.name}
      </Text>
      {getStory()}
    </>
  ),
});

addDecorator(withRoom({ name: 'kitchen' }));
addDecorator(withFrame);
configure(loadStories);

/**
 * Mounts a catalogue whose session already has a story chosen and knobs turned, as strings. The
 * session is returned so that a test can drive it and read its state.
 */
function open(story: string, turned: Record<string, string> = {}, title = 'Components|Lamp'): Session {
  const session = createSession({ chosen: { title, story }, turned });
  const Catalogue = createCatalogueRoot({ session });
  render(<Catalogue />);
  return session;
}

test('titles without a story are not listed, and a pressed title opens its first story', () => {
  // Without a session or a chosen story the root makes its own session and starts with the list
  // open, which the press below needs.
  const Catalogue = createCatalogueRoot({});
  render(<Catalogue />);
  expect(screen.queryByText(/Empty/)).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Components|Lamp' }));
  expect(screen.getByText('lamp #112233')).toBeVisible();
  expect(screen.getByText('Lit in the kitchen')).toBeVisible();
});

test('a story and a decorator each have a "primaryColor" of their own', () => {
  const session = open('Lit');
  const keys = session.state.knobs.map(({ key }) => key);
  // The decorator's knobs come first and have the bare label as key. The story's is prefixed
  // because that label is taken; where there is no clash, as with "greeting" or "rule", a story's
  // key is bare too.
  expect(keys).toEqual(['primaryColor', 'isDark', 'story.primaryColor']);
  act(() => session.turn('story.primaryColor', '#ffffff'));
  expect(screen.getByText('lamp #ffffff')).toBeVisible();
  expect(screen.getByText('frame #445566 false')).toBeVisible();
});

test('what is pressed is logged with its arguments', () => {
  const session = open('Lit');
  fireEvent.press(screen.getByText('lamp #112233'), { nativeEvent: {} });
  // The pressed event is written as the one word "event" because it has a `nativeEvent`.
  expect(session.state.log).toMatchObject([{ name: 'press lamp', args: ['event'] }]);
});

test('a component that reads a knob itself follows it, though nothing else about it changes', () => {
  const session = open('Reader');
  // The session changes outside of React's own event handling, so `act` is needed to have the new
  // text rendered before the check.
  act(() => session.turn('greeting', 'Good night'));
  expect(screen.getByText('inside: Good night')).toBeVisible();
});

test('the next story keeps what the decorators were turned to, and starts with its own knobs untouched', () => {
  // half(60) gives 30. Opening "Lit" drops `rule` and `watt`, which belong to the story, and keeps
  // `isDark` of the frame. Back in "Rule" the initial values hold again: double(8) is 16.
  const session = open('Rule', { rule: 'half', watt: '60', isDark: 'true' });
  expect(screen.getByText('30')).toBeVisible();
  act(() => session.open('Components|Lamp', 'Lit'));
  expect(session.state.turned).toEqual({ isDark: 'true' });
  act(() => session.open('Components|Lamp', 'Rule'));
  expect(screen.getByText('16')).toBeVisible();
});

// Values that don't fit fall back to the initial one. "constructor" exists on every object but
// isn't a choice of its own, so double(8) shows 16. "many" is not a number, and the empty text
// would count as 0 if it weren't caught first. "-2" is valid and gives -4.
test.each([
  [{ rule: 'constructor' }, '16'],
  [{ watt: 'many' }, '16'],
  [{ watt: '' }, '16'],
  [{ watt: '-2' }, '-4'],
])('an address with %j shows %s', (turned, shown) => {
  open('Rule', turned as Record<string, string>);
  expect(screen.getByText(shown)).toBeVisible();
});

test('a story that throws shows its message, and the others go on', () => {
  // React reports a caught error on the console too; the mock keeps that out of the test's output.
  const error = jest.spyOn(console, 'error').mockImplementation();
  const session = open('default', {}, 'Components|Broken');
  expect(screen.getByRole('alert')).toHaveTextContent('Error: The lamp is out');
  expect(error).toHaveBeenCalled();
  error.mockRestore();
  // Opening another story must replace the boundary that holds the error, or the message would
  // stay.
  act(() => session.open('Components|Lamp', 'Lit'));
  expect(screen.getByText('lamp #112233')).toBeVisible();
  act(() => session.open('Components|Lamp', 'Gone'));
  expect(screen.getByRole('alert')).toHaveTextContent('There is no story "Gone" under "Components|Lamp".');
});

/**
 * Contains itself, so writing it out ends only because `describe` counts levels: it starts with 3,
 * each `self` takes one, and at 0 the object becomes "{…}".
 */
const circle: Record<string, unknown> = { name: 'circle' };
circle.self = circle;

test.each([
  ['a "b"', '"a \\"b\\""'],
  [undefined, 'undefined'],
  [double, 'function double'],
  [{ type: 'SET', items: [1, null] }, '{ type: "SET", items: [1, null] }'],
  [new Error('no'), 'Error: no'],
  [circle, '{ name: "circle", self: { name: "circle", self: { name: "circle", self: {…} } } }'],
])('%p is logged as %s', (value, written) => expect(describeValue(value)).toBe(written));
