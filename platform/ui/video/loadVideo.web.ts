// Loads a file or an HLS stream into a video element, and maps the element's events onto `VideoEvents`.
import type Hls from 'hls.js';
import { seekMediaElement } from '@/platform/seekMediaElement';
import { createLiveTimeline, createRecordingTimeline, type Timeline } from './timeline';
import type { VideoEvents } from './types';

const isHlsUrl = (url: string) => /\.m3u8($|[?#])/i.test(url);
const canUseHlsJs = () => 'MediaSource' in window;

export interface LoadedVideo {
  /** After a failure, such as a lost connection, loads the video again and goes to the same position. */
  recover(): void;
  unload(): void;
}

export function loadVideo(video: HTMLVideoElement, url: string, getEvents: () => VideoEvents): LoadedVideo {
  const life = new AbortController();
  let hasFailed = false;
  /** Where a recording continues when it is loaded again. */
  let resumeAt = 0;
  let hls: Hls | undefined;
  let usesHlsJs = false;
  let timeline: Timeline | undefined;

  const on = (name: keyof HTMLMediaElementEventMap, listener: () => void) =>
    video.addEventListener(name, listener, { signal: life.signal });
  const onceLoaded = (name: keyof HTMLMediaElementEventMap, listener: (loaded: Timeline) => void) =>
    on(name, () => timeline && listener(timeline));

  function fail(error: Error) {
    if (life.signal.aborted) return;
    hasFailed = true;
    getEvents().onError?.(error);
    if (timeline) getEvents().onPlaybackRateChange?.({ playbackRate: 0 });
  }

  function unload() {
    video.removeAttribute('src');
    video.load();
  }

  async function loadWithHlsJs() {
    usesHlsJs = true;
    unload();
    const { default: HlsJs } = await import('hls.js');
    if (life.signal.aborted) return;
    hls = new HlsJs();
    hls.on(HlsJs.Events.ERROR, (_, { fatal, error }) => fatal && fail(error));
    hls.loadSource(url);
    hls.attachMedia(video);
  }

  function load() {
    if (usesHlsJs || (isHlsUrl(url) && !video.canPlayType('application/vnd.apple.mpegurl'))) {
      loadWithHlsJs().catch(fail);
    } else video.src = url;
  }

  // Chromium's own HLS player starts a live stream at 0 and can't seek in it.
  on('loadedmetadata', () => {
    if (resumeAt) seekMediaElement(video, resumeAt);
    resumeAt = 0;
    if (video.duration === Number.POSITIVE_INFINITY && isHlsUrl(url) && !usesHlsJs && canUseHlsJs()) {
      loadWithHlsJs().catch(fail);
    }
  });
  // By then hls.js has also moved a live stream to its edge.
  on('canplay', () => {
    if (timeline) return;
    const isLive = hls?.latestLevelDetails?.live ?? video.duration === Number.POSITIVE_INFINITY;
    timeline = (isLive ? createLiveTimeline : createRecordingTimeline)(video);
    getEvents().onLoad?.(timeline.load);
  });
  onceLoaded('timeupdate', loaded => {
    // Loading again resets the position for a moment.
    if (video.readyState > 0) getEvents().onProgress?.(loaded.getProgress(video));
  });
  onceLoaded('seeked', () => getEvents().onSeek?.());
  onceLoaded('ended', () => getEvents().onEnd?.());
  onceLoaded('play', () => getEvents().onPlaybackRateChange?.({ playbackRate: 1 }));
  onceLoaded('pause', () => getEvents().onPlaybackRateChange?.({ playbackRate: 0 }));
  on('error', () => fail(new Error(video.error?.message || 'The video could not be played')));

  load();

  return {
    recover() {
      if (!hasFailed) return;
      hasFailed = false;
      // It is 0 when loading again has failed too.
      if (timeline?.load.duration) resumeAt = video.currentTime || resumeAt;
      hls?.destroy();
      load();
    },
    unload() {
      life.abort();
      hls?.destroy();
      unload();
    },
  };
}
