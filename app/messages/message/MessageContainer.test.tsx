import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { View } from 'react-native';
import { Analytics } from '@/app/core/analytics/analytics';
import { playVideoItem } from '@/app/media/video/videos';
import { MessageService } from '@/app/messages/inbox/messageService';
import {
  errorMessage,
  getMessageStack,
  getOpenMessageUuid,
  setOpenMessage,
} from '@/app/messages/inbox/messages';
import { navigationService } from '@/app/navigation/navigationService';
import type { ServerAction, ServerMessage } from '@/app/storage/userData/message';
import { fakeAlert } from '@/platform/alert/index.fake';
import { fakeSqlite } from '@/platform/sqlite/index.fake';
import { MessageContainer } from './MessageContainer';
import { MessageModal } from './MessageModal';
import { type MessageApp, startMessageApp } from './messageApp.fake';

let app: MessageApp;
let saveEvent: jest.SpyInstance;
const open = jest.fn();

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  saveEvent = jest.spyOn(Analytics, 'saveEvent').mockImplementation();
  open.mockClear();
  app = await startMessageApp();
});
afterEach(() => jest.restoreAllMocks());
afterAll(() => fakeSqlite.restart());

const events = () => saveEvent.mock.calls.map(([{ event, attributes }]) => [event, attributes]);
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));

async function showWith(actions: Partial<ServerAction>[], scheduled_at = '2018-10-12T12:00:00Z') {
  const message: ServerMessage = {
    uuid: 'm',
    title: 'Fog',
    deleted: 0,
    channels: [{ uuid: 'push', message: 'm', type: 'push', status: 'sent', scheduled_at }],
    actions: [{ label: 'Last' }, ...actions].map((action, at) => ({
      uuid: `a${at}`,
      message: 'm',
      position: at || 99,
      ...action,
    })),
  };
  await new MessageService().saveMessages([message]);
  app.show(<MessageContainer uuid="m" position={2} open={open} />);
  await screen.findByRole('button', { name: 'Last' });
}

test('a message from the server gets its buttons, even after an earlier failure', async () => {
  app.store.dispatch(errorMessage('message-35', new Error('offline')));
  app.show(<MessageContainer uuid="message-35" position={11} open={open} />);
  expect(screen.queryByText('This message is unavailable')).toBeNull();
  await press('Tables');
  expect(open).toHaveBeenCalledWith(
    expect.objectContaining({ type: 'web_view', name: 'Two hundred tables' }),
  );
  expect(events()[0]).toEqual([
    'ViewMessage',
    { UUID: 'message-35', Type: 'Message', Source: 'Message List', Position: '11' },
  ]);
  screen.unmount();
  expect(getMessageStack(app.store.getState())).toEqual({});
});

test('closing one of two views of a message leaves the other as it is', async () => {
  const inTab = <MessageContainer key="tab" uuid="message-43" open={open} />;
  app.show(<View>{[inTab, <MessageContainer key="modal" uuid="message-43" modal open={open} />]}</View>);
  await waitFor(() => expect(screen.getAllByText('GIVE')).toHaveLength(2));
  screen.rerender(<View>{[inTab]}</View>);
  expect(screen.getByText('GIVE')).toBeTruthy();
  await waitFor(() => expect(getMessageStack(app.store.getState())['message-43']).toHaveProperty('title'));
});

test('the modal follows the open message, and releases only its own', async () => {
  const Stack = createStackNavigator();
  const openMessage = (uuid: string) => act(() => void app.store.dispatch(setOpenMessage(uuid)));
  const getOpen = () => getOpenMessageUuid(app.store.getState());
  openMessage('message-43');
  app.show(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="MessageModal" component={MessageModal as never} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await screen.findByText('The stove');
  openMessage('message-99');
  await screen.findByText('This message is unavailable');
  expect([getOpen(), screen.queryByText('The stove')]).toEqual(['message-99', null]);
  screen.unmount();
  expect(getOpen()).toBeNull();
});

test.each([
  ['no video', null, { container: 'c' }, 'READ MORE', { UUID: 'c', Type: 'Container' }],
  ['a full-size video', 'v', { container: 'c', item: 'i', label: 'go' }, 'GO', { UUID: 'i', Type: 'Item' }],
])('the first deep link is followed, with %s', async (_, itemUuid, bos, label, target) => {
  const navigate = jest.spyOn(navigationService, 'dispatch');
  if (itemUuid) app.store.dispatch(playVideoItem(itemUuid, 'property'));
  await showWith([bos, { container: 'other' }].map(bos => ({ type: 'deep_link', bos })));
  await press(label);
  expect(events().slice(1)).toEqual([
    ['DeepLink', { UUID: 'm', Source: 'Message Screen', State: 'Foreground' }],
    ...(itemUuid ? [['VideoPlayerMinimise', { UUID: 'v', Source: 'Message Screen' }]] : []),
    ['DeepLinkCampaign', { ...target, Source: 'Internal' }],
  ]);
  expect(app.store.getState().videos.isMiniPlayer).toBe(Boolean(itemUuid));
  expect(navigate.mock.calls).toMatchObject([[{ payload: { params: { containerId: 'c' } } }]]);
});

test('broken actions and a broken date cost only themselves', async () => {
  await showWith(
    [
      { type: 'deep_link', bos: '{' },
      { type: 'deep_link', bos: { container: 'c' } },
      { label: 'No action', actions: '{', bos: { url: 'https://example.org' } },
      { label: 'No data', actions: { click: 'open_url' }, bos: '{' },
    ],
    'some day',
  );
  await press('No action');
  await press('No data');
  expect(events().map(([event]) => event)).toEqual(['ViewMessage', 'TakeAction', 'TakeAction']);
  expect([open.mock.calls, fakeAlert.shown, screen.queryByText(/READ MORE|Message sent/)]).toEqual([
    [],
    [],
    null,
  ]);
  expect(screen.getByText('Fog')).toBeTruthy();
});
