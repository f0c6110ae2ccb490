// Browser side of the editor benchmark: types into the first name, and into a text input on an empty page.
import { useState } from 'react';
import { createRoot } from 'react-dom/client';
import { TextInput } from 'react-native';
import { networkStatusChange } from '@/app/core/store/global';
import { navigationService } from '@/app/navigation/navigationService';
import { defaultProfile, saveProfile } from '@/app/profile/profile';
import { newScreen, until } from '@/bench/support/inPage';
import { type } from '@/bench/support/typing';
import { store } from './tabs';

export { install } from './tabs';

/**
 * Measures typing in the first name of the app's profile editor and in a bare input. The editor
 * needs the tree that `install` mounts; a network status and a profile are put into the store
 * before it is opened. Waiting for the labelled field matters, because `typeInEditor` looks it up
 * by the same label.
 */
export async function openEditor(): Promise<void> {
  const names = { firstName: 'Hannah', lastName: 'Marsh', emailAddress: 'hannah@example.org' };
  store.dispatch(networkStatusChange(true));
  store.dispatch(saveProfile({ ...defaultProfile, ...names }));
  navigationService.navigate('ProfileEdit');
  await until(() => document.querySelector('input[aria-label="FIRST NAME"]'));
}

export const typeInEditor = () => type('FIRST NAME');

function BareInput() {
  const [text, setText] = useState('');
  return <TextInput accessibilityLabel="Bare" onChangeText={setText} value={text} />;
}

export async function typeInBareInput(): Promise<number> {
  // Copied into an array, because `children` is a live collection that would change with the page.
  // The same elements are put back at the end, so the app stays mounted and usable.
  const app = [...document.body.children];
  const root = createRoot(newScreen());
  root.render(<BareInput />);
  const time = await type('Bare');
  root.unmount();
  document.body.replaceChildren(...app);
  return time;
}
