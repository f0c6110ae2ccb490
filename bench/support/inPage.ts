// Timing helpers that run in the browser.
import { activeFile } from '@/app/storage/content/contentFiles';
import { FileSystem } from '@/platform/files';

/** Milliseconds that it takes to do something that many times, one after the other. */
export async function timed(act: () => unknown, times = 1): Promise<number> {
  const begun = performance.now();
  for (let time = 0; time < times; time++) await act();
  return performance.now() - begun;
}

export const frame = () => new Promise<number>(requestAnimationFrame);

/** Looks in every frame until something is found. */
export async function until<Found>(find: () => Found | null | undefined): Promise<Found> {
  for (const end = performance.now() + 60_000; performance.now() < end; await frame()) {
    const found = find();
    if (found) return found;
  }
  throw new Error(`Never came true: ${find}`);
}

/** The slowest frames, as the 95th percentile, for as long as `goesOn` says. It is asked before each frame. */
export async function slowFramesWhile(goesOn: () => boolean): Promise<number> {
  const frames: number[] = [];
  let last = await frame();
  while (goesOn()) {
    const now = await frame();
    frames.push(now - last);
    last = now;
  }
  return frames.sort((a, b) => a - b)[Math.floor(frames.length * 0.95)]!;
}

/** The slowest frames of that many milliseconds. */
export function slowFrames(duration: number): Promise<number> {
  const end = performance.now() + duration;
  return slowFramesWhile(() => performance.now() < end);
}

/** Empties the page, and gives an element that fills it. */
export function newScreen(): HTMLElement {
  const screen = document.createElement('div');
  screen.style.cssText = 'position: fixed; inset: 0; display: flex';
  document.body.replaceChildren(screen);
  return screen;
}

/** Makes the file at that address the church's content, without opening it. */
export async function installContent(url: string): Promise<void> {
  await FileSystem.downloadFile(url, `${FileSystem.documentsFolder}/${activeFile}`);
}
