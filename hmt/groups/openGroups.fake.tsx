// Test setup: opens the groups stack for a person of the demo church, and works it like its user.
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ModuleInstance } from '@/hmt/core/host/contexts';
import type { ModuleServer } from '@/hmt/core/moduleServer.fake';
import { NavigationState } from '@/hmt/kit/navigation/NavigationState';
import { Groups } from '@/hmt/stacks/Groups';
import { openModule } from '@/hmt/stacks/openModule.fake';
import { fakeAlert } from '@/platform/alert/index.fake';
import type { Church } from '@/server/hmt/church';
import { named } from '@/server/hmt/people/state';

const instance: ModuleInstance = {
  isBackEnabled: false,
  moduleName: 'Groups',
  renderProfileButton: () => null,
};
const GroupsTab = () => <Groups {...instance} />;

export const openGroups = (options?: Parameters<typeof openModule>[1]) => openModule(GroupsTab, options);

/** Options of `openModule` for a screen of one group, whose id is only known once there is a server. */
export function ofGroup(name: string, change?: (church: Church, server: ModuleServer) => void) {
  const params = { groupId: 0, id: '' };
  return {
    params,
    async prepare(server: ModuleServer) {
      const church = await server.openChurch();
      params.groupId = named(church.groups, name).id;
      params.id = `:${params.groupId}`;
      change?.(church, server);
    },
  };
}

/** Lets requests, transitions and debounced calls end. */
export const settle = () => act(async () => jest.advanceTimersByTimeAsync(1000));

/** The button on the top screen, as soon as it is there. */
export async function press(name: RegExp | string) {
  NavigationState.isNavigating = false;
  fireEvent.press(await screen.findByRole('button', { name }));
  await settle();
}

export async function type(placeholder: string, text: string) {
  const field = screen.getByPlaceholderText(placeholder);
  fireEvent(field, 'focus');
  fireEvent.changeText(field, text);
  await settle();
}

/** Presses a button of the alert, or an entry of the action sheet. */
export async function answer(text: string) {
  act(() => fakeAlert.press(text));
  await settle();
}

/** An action of the first row with the text, as a screen reader runs it. */
export async function runRowAction(text: string, actionName: string) {
  let view = screen.getAllByText(text)[0]!;
  while (!view.props.onAccessibilityAction) view = view.parent!;
  act(() => view.props.onAccessibilityAction({ nativeEvent: { actionName } }));
  await settle();
}

export function goBack() {
  fireEvent.press(screen.getAllByTestId('headerBackButton').at(-1)!);
  return settle();
}

/** The stack's toast, which the module around it shows too. */
export const findToast = (text: string) => screen.findAllByText(text);
