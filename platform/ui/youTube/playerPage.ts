// The page that drives YouTube's IFrame Player API, and the messages between it and the app.
import { isSeconds } from '@/lib/isSeconds';
import { toHostedUrl } from '@/platform/hostedUrl';
import type { YouTubeOptions, YouTubeState } from './types';

export type Command =
  | { name: 'playVideo' | 'pauseVideo' }
  | { name: 'seekTo'; seconds: number }
  | { name: 'getCurrentTime' | 'getDuration'; id: number };

export type PageEvent =
  | { name: 'ready' }
  | { name: 'state'; state: YouTubeState }
  | { name: 'progress'; currentTime: number; duration: number }
  | { name: 'fullscreen'; isFullscreen: boolean }
  | { name: 'error'; code: string }
  | { name: 'answer'; id: number; seconds: number };

const states = new Map<unknown, YouTubeState>([
  [-1, 'unstarted'],
  [0, 'ended'],
  [1, 'playing'],
  [2, 'paused'],
  [3, 'buffering'],
  [5, 'stopped'],
]);

const errors = new Map<unknown, string>([
  [2, 'invalid_param'],
  [5, 'html5_error'],
  [100, 'video_not_found'],
  [101, 'not_embeddable'],
  [150, 'not_embeddable'],
  ['network', 'network_error'],
]);

function parse(text: string): Record<string, unknown> {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}

/** YouTube's script runs in the page too, so a message may be anything. */
export function readPageEvent(text: string): PageEvent | undefined {
  const { name, value, id, duration } = parse(text);
  const state = states.get(value);
  if (name === 'ready') return { name };
  if (name === 'state' && state) return { name, state };
  if (name === 'progress' && isSeconds(value) && isSeconds(duration))
    return { name, currentTime: value, duration };
  if (name === 'fullscreen') return { name, isFullscreen: value === true };
  if (name === 'error') return { name, code: errors.get(value) ?? 'unknown' };
  if (name === 'answer' && typeof id === 'number' && isSeconds(value)) return { name, id, seconds: value };
  return undefined;
}

const script = `
  const post = (name, value, more) => ReactNativeWebView.postMessage(JSON.stringify({ name, value, ...more }));
  let player;
  let ticker;
  const reportProgress = (time = player.getCurrentTime()) =>
    post('progress', time, { duration: player.getDuration() });

  function onYouTubeIframeAPIReady() {
    player = new YT.Player('player', {
      ...options,
      width: '100%',
      height: '100%',
      events: {
        onReady: () => post('ready'),
        onError: ({ data }) => post('error', data),
        onAutoplayBlocked: () => post('state', YT.PlayerState.PAUSED),
        onStateChange({ data }) {
          clearInterval(ticker);
          if (data === YT.PlayerState.PLAYING) ticker = setInterval(() => reportProgress(), 250);
          if (data === YT.PlayerState.PAUSED) reportProgress();
          post('state', data);
        },
      },
    });
  }

  addEventListener('message', ({ source, data }) => {
    // Messages with a source come from other frames, such as YouTube's own.
    if (source) return;
    const { name, seconds, id } = JSON.parse(data);
    if (name === 'seekTo') {
      player.seekTo(seconds, true);
      reportProgress(seconds);
    } else if (id === undefined) player[name]();
    else post('answer', player[name](), { id });
  });

  document.addEventListener('fullscreenchange', () => post('fullscreen', !!document.fullscreenElement));`;

export function playerPage({ videoId, start, ...look }: Required<YouTubeOptions>): string {
  const playerVars = {
    start: Math.floor(start),
    controls: Number(look.controls),
    fs: Number(look.showFullscreenButton),
    playsinline: Number(!look.fullscreen),
    modestbranding: 1,
    rel: 0,
  };
  // The id comes from a church's content, and must not be able to close the script element.
  const options = JSON.stringify({ videoId, playerVars }).replaceAll('<', '\\u003c');
  return `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>html, body { height: 100%; margin: 0; overflow: hidden; background: #000; }</style>
<div id="player"></div>
<script>const options = ${options};${script}</script>
<script src="${toHostedUrl('https://www.youtube.com/iframe_api')}" onerror="post('error', 'network')"></script>`;
}
