// Tests links and new content that arrive while something is being written.
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { useWatchForm } from '@/app/navigation/changedForms';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { getActiveRoute } from '@/app/navigation/navigation';
import { navigationService } from '@/app/navigation/navigationService';
import { connectDemoServices } from '@/app/services/demoServices.fake';
import { listId, openApp, publish } from '@/app/shell/navigators/openApp.fake';
import { fakeAlert } from '@/platform/alert/index.fake';
import { host } from '@/platform/host/index.fake';
import { Text, TextInput } from '@/platform/ui/text';
import { list, page } from '@/server/content/source';

const tab = (name: string) => list(name, {}, [page(`${name} 1`, {}), page(`${name} 2`, {})]);

/**
 * Counts as changed while it holds text, so emptying the field makes the form unchanged again.
 */
function Field({ label }: { label: string }) {
  const [text, setText] = useState('');
  useWatchForm(() => text !== '');
  return <TextInput accessibilityLabel={label} onChangeText={setText} value={text} />;
}

const Page = ({ name }: ContainerProps) => (
  <>
    <Text>{`This is ${name}`}</Text>
    <Field label={`In ${name}`} />
  </>
);
/**
 * Both the tab pages and the modal contain a Field, so a form can be changed inside a tab or above
 * the tabs.
 */
const own = { containers: { default: Page }, modals: { ImageModal: () => <Field label="Over the tabs" /> } };

const link = (name: string) => `app://content/container/${listId(name)}`;
const open = (url: string) => act(async () => host.emit('url', { url }));
const write = (label: string) => fireEvent.changeText(screen.getByLabelText(label), 'Half a message');
const selectTab = (label: string) => act(async () => fireEvent.press(screen.getByLabelText(label)));
/**
 * Waits, because a link is followed in several asynchronous steps after the event.
 */
const isSelected = (name: string) =>
  waitFor(() => expect(navigationService.getSelectedTab()).toBe(listId(name)));

// The content has to be published before the app opens, and a test may begin only once a tab has
// an active route. The alert is reset because its list of questions is shared between tests.
beforeEach(async () => {
  fakeAlert.reset();
  connectDemoServices();
  publish([tab('Talks'), tab('About'), tab('Map')]);
  const app = openApp(own);
  await app.loadTabs();
  await waitFor(() => expect(getActiveRoute(app.getState())).not.toBe(''));
});

/**
 * Ends on Talks, so the changed form sits in a tab that is out of sight when the link arrives.
 */
const inAbout = async () => {
  await selectTab('About');
  write('In About');
  await selectTab('Talks');
};
const overTabs = async () => {
  await act(async () => navigationService.navigate('ImageModal'));
  write('Over the tabs');
};

// The last column is the tab selected after Discard. The profile link names no tab, so Talks stays
// selected there.
test.each([
  ['in the tab that it begins anew', inAbout, link('About'), 'In About', 'About'],
  ['over the tabs', overTabs, link('About'), 'Over the tabs', 'About'],
  [
    'over the tabs, on the way to the profile',
    overTabs,
    'app://static/ProfileScreen',
    'Over the tabs',
    'Talks',
  ],
])('a link asks before it closes a changed form %s', async (_, prepare, url, label, target) => {
  await prepare();
  const before = navigationService.getCurrentRoute()?.key;
  await open(url);
  expect(fakeAlert.shown).toMatchObject([{ title: 'Discard changes?' }]);
  await act(async () => fakeAlert.press('Cancel'));
  expect(navigationService.getCurrentRoute()?.key).toBe(before);
  // In the first case the form is in a hidden tab, so the query must include hidden elements.
  expect(screen.getByLabelText(label, { includeHiddenElements: true }).props.value).toBe('Half a message');

  // Cancel has dropped the link, so it is opened once more to be answered with Discard.
  await open(url);
  await act(async () => fakeAlert.press('Discard'));
  await isSelected(target);
  // The selected tab proves nothing in the profile case, where it was Talks all along; the new
  // route key shows that the link was followed.
  await waitFor(() => expect(navigationService.getCurrentRoute()?.key).not.toBe(before));
  expect(fakeAlert.shown).toEqual([]);
});

// Here the form is in Talks and the link leads to About, so nothing that was written gets closed.
test('a link to another tab leaves a changed form alone, without a question', async () => {
  write('In Talks');
  await open(link('About'));
  await isSelected('About');
  expect(fakeAlert.shown).toEqual([]);
  await selectTab('Talks');
  expect(screen.getByLabelText('In Talks').props.value).toBe('Half a message');
});

// The second link arrives while the question for the first is still open. It adds no alert, and a
// single Discard leads to Map, not About.
test('of two links that are opened while something is written, the last one follows a single question', async () => {
  await overTabs();
  await open(link('About'));
  await open(link('Map'));
  expect(fakeAlert.shown).toHaveLength(1);
  await act(async () => fakeAlert.press('Discard'));
  await isSelected('Map');
  expect(fakeAlert.shown).toEqual([]);
});
