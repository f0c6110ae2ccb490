import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ModuleInstance } from '@/hmt/core/host/contexts';
import { fakeNetwork } from '@/platform/network/index.fake';
import { Checkin } from './Checkin';
import { Groups } from './Groups';
import { openModule } from './openModule.fake';

const instance: ModuleInstance = {
  isBackEnabled: false,
  moduleName: 'Groups',
  renderProfileButton: () => null,
};
const GroupsTab = () => <Groups {...instance} />;
const CheckinTab = () => <Checkin {...instance} />;

test('a visitor is asked to sign in', async () => {
  const { host } = await openModule(CheckinTab);
  await screen.findByText('Create A Profile');
  fireEvent.press(screen.getByText(/sign in to access/i));
  expect(host.navigateToSignIn).toHaveBeenCalledTimes(1);
});

test('without a connection a visitor can try again once there is one', async () => {
  await openModule(GroupsTab, { prepare: () => fakeNetwork.connect(false) });
  fireEvent.press(await screen.findByText(/^try again$/i));
  await screen.findByText(/^try again$/i);
  act(() => fakeNetwork.connect(true));
  fireEvent.press(screen.getByText(/^try again$/i));
  await screen.findByText("You currently aren't in any groups");
});

test('somebody who may not use the service is told so', async () => {
  const prepare = ({ world }: { world: { switches: { hmtSignIn: string } } }) => {
    world.switches.hmtSignIn = 'profileDenied';
  };
  await openModule(GroupsTab, { as: 'Hannah Marsh', prepare });
  await screen.findByText('You currently don’t have access to Groups.');
});
