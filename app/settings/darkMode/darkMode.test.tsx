/*
 * Tests dark mode in the whole app, with fakes for the links, the system appearance and the
 * analytics. The first test follows the popup from its appearance to its dismissal, and the second
 * checks what is reported when the appearance changes. Both start through `open`, which lands on
 * the first tab, where the popup may show.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { navigationService } from '@/app/navigation/navigationService';
import { openApp, publish } from '@/app/shell/navigators/openApp';
import { fakeAnalytics } from '@/platform/analytics/index.fake';
import { fakeAppearance } from '@/platform/appearance/index.fake';
import { fakeLinks } from '@/platform/links/index.fake';
import { list, page } from '@/server/content/source';

const title = 'New: Dark Mode';
/**
 * `getByRole` doesn't wait, so the button must already be on screen. That is why the test looks
 * for the title first.
 */
const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
const expectClosed = () => waitFor(() => expect(screen.queryByText(title)).toBeNull());

async function open() {
  publish([list('Talks', {}, [page('One', {}), page('Two', {})])]);
  const app = openApp({ containers: { default: () => null } }, {}, true);
  await app.loadTabs();
  return app;
}

test('the popup stays until it is closed, and gives way to another screen', async () => {
  const { getState } = await open();
  await screen.findByText(title);
  await press('GO TO SETTINGS');
  expect(fakeLinks.opened).toEqual(['display-settings:']);
  // Leaving the tabs hides the popup without marking it as seen, so going back must bring it up
  // again.
  await act(async () => navigationService.navigate('SettingsScreen'));
  await expectClosed();
  await act(async () => navigationService.goBack());
  await screen.findByText(title);
  await press('Dismiss');
  await expectClosed();
  // Only the dismissal sets this, which keeps the popup from coming back.
  expect(getState().user.hasSeenDarkModeModal).toBe(true);
});

test('each change between light and dark is reported', async () => {
  await open();
  const reported = () =>
    fakeAnalytics.events.filter(({ event }) => event === 'DarkModeEnabled').map(it => it.attributes?.State);
  // The light state is reported on mount, before anything has changed. The values are strings,
  // because the hook converts the boolean.
  await waitFor(() => expect(reported()).toEqual(['false']));
  act(() => fakeAppearance.choose('dark'));
  await waitFor(() => expect(reported()).toEqual(['false', 'true']));
  // The fake is shared, so the chosen appearance must not carry over into other tests.
  act(() => fakeAppearance.reset());
});
