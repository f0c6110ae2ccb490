// Test setup: opens the groups stack for a person of the demo church, and works it like its user.
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ModuleInstance } from '@/hmt/core/host/contexts';
import { NavigationState } from '@/hmt/kit/navigation/NavigationState';
import { Groups } from '@/hmt/stacks/Groups';
import { openModule } from '@/hmt/stacks/openModule.fake';

const instance: ModuleInstance = {
  isBackEnabled: false,
  moduleName: 'Groups',
  renderProfileButton: () => null,
};
const GroupsTab = () => <Groups {...instance} />;

export const openGroups = (options?: Parameters<typeof openModule>[1]) => openModule(GroupsTab, options);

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

/** The stack's toast, which the module around it shows too. */
export const findToast = (text: string) => screen.findAllByText(text);
