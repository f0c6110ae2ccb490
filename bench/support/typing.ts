// Types in the browser, as a user would.
import { frame, slowFrames, until } from './inPage';

const findInput = (label: string) =>
  until(() => document.querySelector<HTMLInputElement>(`input[aria-label="${label}"]`));

/** A task that is queued during a frame runs after that frame's paint. */
const paint = () => frame().then(() => new Promise(resolve => setTimeout(resolve)));

/** The mean time from a keystroke until its paint. Keystrokes come at all points between two frames, as a user's do. */
export async function type(label: string): Promise<number> {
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
