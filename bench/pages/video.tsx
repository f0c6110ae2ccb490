// Browser side of the video benchmark: a stream opened by the app, and the same stream in the bare player.
import { createRoot } from 'react-dom/client';
import { stopVideo } from '@/app/media/video/videos';
import { newScreen, slowFrames, until } from '@/bench/support/inPage';
import { Video } from '@/platform/ui/video';
import { store } from './tabs';

export { install } from './tabs';

const findVideo = () => document.querySelector('video');
const findButton = (text: string) =>
  until(() => [...document.querySelectorAll('button')].find(button => button.textContent?.includes(text)));

async function timeFirstFrame(start: () => void, stop: () => void): Promise<number> {
  // Presses in quick succession are ignored.
  await slowFrames(1000);
  const begun = performance.now();
  start();
  const video = await until(findVideo);
  await new Promise(resolve => video.requestVideoFrameCallback(resolve));
  const time = performance.now() - begun;
  stop();
  await until(() => !findVideo());
  return time;
}

export async function openTalk(name: string): Promise<void> {
  (await findButton(name)).click();
}

export async function watch(): Promise<number> {
  const button = await findButton('WATCH');
  return timeFirstFrame(
    () => button.click(),
    () => store.dispatch(stopVideo()),
  );
}

export function playBare(): Promise<number> {
  const root = createRoot(newScreen());
  const source = { uri: 'https://cdn.tovik.example/library/bench/index.m3u8' };
  return timeFirstFrame(
    () => root.render(<Video source={source} style={{ width: 390, height: 219 }} />),
    () => root.unmount(),
  );
}
