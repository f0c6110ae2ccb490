import { act, fireEvent, screen } from '@testing-library/react-native';
import { logout } from '@/hmt/core/auth/signIn';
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

test('without a connection the groups are waited for', async () => {
  const { store, host } = await openModule(GroupsTab);
  act(() => {
    fakeNetwork.connect(false);
    void store.dispatch(logout, host.organization.hmt.tenantUrl);
  });
  await screen.findByLabelText('Loading');
  expect(screen.getByText('No Internet Connection')).toBeTruthy();
  act(() => fakeNetwork.connect(true));
  await screen.findByText("You currently aren't in any groups");
});

test('groups that can’t be loaded are tried again', async () => {
  const prepare = ({ world }: { world: { switches: { hmtCalls: string } } }) => {
    world.switches.hmtCalls = 'readsFail';
  };
  const { server } = await openModule(GroupsTab, { as: 'Hannah Marsh', prepare });
  await screen.findByText('Api request failure');
  fireEvent.press(screen.getByText('Retry'));
  await screen.findByText('Retry');
  server.world.switches.hmtCalls = 'normal';
  fireEvent.press(screen.getByText('Retry'));
  await screen.findByText('Breakwater Table');
});

test('somebody who may not use the service is told so', async () => {
  const prepare = ({ world }: { world: { switches: { hmtSignIn: string } } }) => {
    world.switches.hmtSignIn = 'profileDenied';
  };
  await openModule(GroupsTab, { as: 'Hannah Marsh', prepare });
  await screen.findByText('You currently don’t have access to Groups.');
});
