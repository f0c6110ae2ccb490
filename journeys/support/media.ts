// Shared steps of the audio and video journeys.
import type { Locator } from 'playwright-core';
import { eventually } from './expect';
import type { Opened } from './open';

/** Opens a talk of Lighthouse from the top of its tab. */
export async function openTalk(app: Opened['app'], series: string, talk: string): Promise<void> {
  await app.getByRole('tab', { name: 'Talks' }).click();
  await app.getByRole('button', { name: series }).click();
  await app.getByRole('button', { name: talk }).click();
}

export const pressListen = (app: Opened['app']) => app.getByLabel('Listen', { exact: true }).last().click();

/** The state of an audio or video element. */
export const readMedia = (media: Locator) =>
  media.evaluate(({ currentTime, paused, muted, playbackRate, currentSrc }: HTMLMediaElement) => ({
    currentTime,
    paused,
    muted,
    playbackRate,
    currentSrc,
  }));

/** Waits until the element plays with sound and its time advances, and returns that time. */
export async function expectPlaying(media: Locator): Promise<number> {
  let last = Number.POSITIVE_INFINITY;
  await eventually(
    async () => {
      const { currentTime, paused, muted } = await readMedia(media);
      const isAdvancing = currentTime > last;
      last = paused ? Number.POSITIVE_INFINITY : currentTime;
      return { isAdvancing, paused, muted };
    },
    { isAdvancing: true, paused: false, muted: false },
  );
  return last;
}
