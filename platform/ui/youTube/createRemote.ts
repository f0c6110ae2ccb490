// Sends the app's commands to one player page, and matches the page's answers to their requests.
import { withTimeout } from '@/lib/async/withTimeout';
import type { Command } from './playerPage';
import type { YouTubeHandle, YouTubeState } from './types';

const answerTimeoutMs = 5000;

export function createRemote() {
  const requests = new Map<number, (seconds: number) => void>();
  let lastId = 0;
  let send: ((command: Command) => void) | undefined;
  /** What the player was last told or has reported. Echoing a report back could start an endless play-pause loop. */
  let isPlaying = false;

  async function ask(name: 'getCurrentTime' | 'getDuration') {
    if (!send) throw new Error('The YouTube player is not ready');
    const id = ++lastId;
    const answer = new Promise<number>(resolve => requests.set(id, resolve));
    send({ name, id });
    return withTimeout(answer, answerTimeoutMs, 'The YouTube player did not answer').finally(() =>
      requests.delete(id),
    );
  }

  const handle: YouTubeHandle = {
    seekTo: seconds => send?.({ name: 'seekTo', seconds }),
    getCurrentTime: () => ask('getCurrentTime'),
    getDuration: () => ask('getDuration'),
  };

  return {
    handle,
    connect(sendToPage: (command: Command) => void) {
      send = sendToPage;
      isPlaying = false;
    },
    setPlaying(shouldPlay: boolean) {
      if (!send || shouldPlay === isPlaying) return;
      isPlaying = shouldPlay;
      send({ name: shouldPlay ? 'playVideo' : 'pauseVideo' });
    },
    noteState(state: YouTubeState) {
      if (state !== 'unstarted') isPlaying = state === 'playing' || state === 'buffering';
    },
    answer: (id: number, seconds: number) => requests.get(id)?.(seconds),
  };
}
