import { act, screen } from '@testing-library/react-native';
import * as devSettings from '@/app/core/config/devSettings';
import type { ModuleScreenProps } from '@/app/navigation/containerProps';
import { navigationService } from '@/app/navigation/navigationService';
import { listId, openApp, publish } from '@/app/shell/navigators/openApp';
import { Text } from '@/platform/ui/text';
import { list, page, screen as screenOfApp } from '@/server/content/source';

const Groups = ({ isBackEnabled, moduleName, renderProfileButton }: ModuleScreenProps) => (
  <>
    <Text>{`${moduleName}, ${isBackEnabled ? 'with' : 'without'} a way back`}</Text>
    {renderProfileButton()}
  </>
);

const entitled = { entitlements: [{ key: 'APP_CHMS' }] };

async function open() {
  const pages = [page('One', {}), page('Two', {})];
  publish([screenOfApp('Groups', 'groups'), list('Talks', {}, pages)]);
  const app = openApp({ containers: { hmt_groups: Groups } }, { organization: entitled });
  await app.loadTabs();
}

test('a module’s screen knows its name, and whether there is a way back', async () => {
  await open();
  await screen.findByText('Groups, without a way back');
  expect(screen.queryByRole('header')).toBeNull();
  expect(screen.getByRole('button', { name: 'Settings icon' })).toBeTruthy();
  const deeper = { uuid: 'x', type: 'hmt_groups', name: 'My groups' };
  await act(async () => navigationService.open(listId('Groups'), deeper));
  await screen.findByText('My groups, with a way back');
});

test('developers can look at what it is given', async () => {
  const settings = devSettings.getDevSettings();
  const read = jest.spyOn(devSettings, 'getDevSettings');
  read.mockReturnValue({ ...settings, isHMTDebugScreenEnabled: true });
  await open();
  await screen.findByText('moduleName');
  expect(screen.getByText('false')).toBeTruthy();
  read.mockRestore();
});
