// Browser side of the editor benchmark: types into the first name, and into a text input on an empty page.
import { useState } from 'react';
import { createRoot } from 'react-dom/client';
import { TextInput } from 'react-native';
import { networkStatusChange } from '@/app/core/store/global';
import { navigationService } from '@/app/navigation/navigationService';
import { defaultProfile, saveProfile } from '@/app/profile/profile';
import { frame, newScreen, slowFrames, until } from '@/bench/support/inPage';
import { store } from './tabs';

export { install } from './tabs';

const findInput = (label: string) =>
  until(() => document.querySelector<HTMLInputElement>(`input[aria-label="${label}"]`));

export async function openEditor(): Promise<void> {
  const names = { firstName: 'Hannah', lastName: 'Marsh', emailAddress: 'hannah@example.org' };
  store.dispatch(networkStatusChange(true));
  store.dispatch(saveProfile({ ...defaultProfile, ...names }));
  navigationService.navigate('ProfileEdit');
  await findInput('FIRST NAME');
}

/** A task that is queued during a frame runs after that frame's paint. */
const paint = () => frame().then(() => new Promise(resolve => setTimeout(resolve)));

/** The mean time from a keystroke until its paint. Keystrokes come at all points between two frames, as a user's do. */
async function type(label: string): Promise<number> {
  const input = await findInput(label);
  const text = 'Maria Magdalena';
  input.focus();
  input.select();
  await slowFrames(500);
  let time = 0;
  for (const [position, letter] of [...text].entries()) {
    await paint();
    await new Promise(resolve => setTimeout(resolve, 50 + position));
    const begun = performance.now();
    document.execCommand('insertText', false, letter);
    await paint();
    time += performance.now() - begun;
  }
  if (input.value !== text) throw new Error(`The field holds "${input.value}"`);
  return time / text.length;
}

export const typeInEditor = () => type('FIRST NAME');

function BareInput() {
  const [text, setText] = useState('');
  return <TextInput accessibilityLabel="Bare" onChangeText={setText} value={text} />;
}

export async function typeInBareInput(): Promise<number> {
  const app = [...document.body.children];
  const root = createRoot(newScreen());
  root.render(<BareInput />);
  const time = await type('Bare');
  root.unmount();
  document.body.replaceChildren(...app);
  return time;
}
