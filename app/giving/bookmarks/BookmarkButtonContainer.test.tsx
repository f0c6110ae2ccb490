/*
 * Runs bookmark buttons inside the whole member app, signed in, and presses them. The first test
 * counts renderings and sent operations, the second checks that buttons of the same item agree
 * when the over-fetching flag is off. Both lay `Talks` over the app and tell the state of a button
 * by its accessible name.
 */
import { act, screen } from '@testing-library/react-native';
import { featureFlags } from '@/app/core/config/flags';
import { BookmarkButtonLarge } from '@/app/design/buttons/BookmarkButtonLarge';
import { applicationUuid, openMemberApp, pass, press } from '@/app/giving/memberApp';
import { idOf } from '@/server/content/addresses';
import { BookmarkButtonContainer } from './BookmarkButtonContainer';

afterEach(() => jest.useRealTimers());

/**
 * Adds up over the whole file and is never reset, so a test must compare with a copy taken
 * beforehand.
 */
const renderings: Record<string, number> = {};

const Talk = ({ name }: { name: string }) => (
  <BookmarkButtonContainer
    applicationUuid={applicationUuid}
    inputs={{ target: { itemUuid: idOf(name), containerUuid: idOf('list') }, snapshot: { title: name } }}
    renderButton={button => {
      // The container calls `renderButton` while it renders, so this counts its renderings.
      renderings[name] = (renderings[name] ?? 0) + 1;
      return <BookmarkButtonLarge {...button} />;
    }}
  />
);

/**
 * Two buttons for `a` must change together, while `b` shows whether others are left alone.
 */
const Talks = () => (
  <>
    <Talk name="a" />
    <Talk name="b" />
    <Talk name="a" />
  </>
);

test('a change re-renders only the buttons of its item; a second press within a second is dropped', async () => {
  const app = await openMemberApp({ own: { layers: { overApp: Talks } } });
  await app.signIn();
  const before = { ...renderings };
  const [first] = screen.getAllByRole('button', { name: 'Add bookmark' });
  // Both presses fall into one `act` and thus within the throttle's second, so only the first may
  // count.
  await act(async () => {
    first!.props.onClick();
    first!.props.onClick();
  });
  await pass();
  expect(screen.getAllByRole('button', { name: 'Remove bookmark' })).toHaveLength(2);
  // One more rendering for each of the two buttons of `a`, and none for `b`.
  expect(renderings).toEqual({ a: before.a! + 2, b: before.b });
  expect(app.getOperations().filter(it => it.endsWith('AddBookmark'))).toHaveLength(1);
  // Only `b` still has this label, so its press brings the count from two to three.
  await press('Add bookmark');
  expect(screen.getAllByRole('button', { name: 'Remove bookmark' })).toHaveLength(3);
});

test('without the flag, the buttons ask for their own bookmark after each change', async () => {
  jest.spyOn(featureFlags, 'GQL_OVER_FETCHING').mockReturnValue(false);
  const app = await openMemberApp({ own: { layers: { overApp: Talks } } });
  await app.signIn();
  const countBookmarked = () => screen.queryAllByRole('button', { name: 'Remove bookmark' }).length;
  await act(async () => screen.getAllByRole('button', { name: 'Add bookmark' })[0]!.props.onClick());
  await pass(1000);
  // One press, yet both buttons of `a` have changed.
  expect(countBookmarked()).toBe(2);
  await act(async () => screen.getAllByRole('button', { name: 'Remove bookmark' })[0]!.props.onClick());
  await pass();
  expect(countBookmarked()).toBe(0);
  jest.restoreAllMocks();
});
