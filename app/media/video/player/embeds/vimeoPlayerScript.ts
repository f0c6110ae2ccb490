// The script that is injected into Vimeo's page, and reports its video, full screen and control bar to the app.

const mediaEvents = [
  'audioprocess',
  'canplay',
  'canplaythrough',
  'complete',
  'durationchange',
  'emptied',
  'ended',
  'loadeddata',
  'loadedmetadata',
  'pause',
  'play',
  'playing',
  'ratechange',
  'seeked',
  'seeking',
  'stalled',
  'suspend',
] as const;

/** The events that reach a handler. */
export const PlayerEvents = [
  'controlschange',
  'fullscreenchange',
  ...mediaEvents,
  'timeupdate',
  'volumechange',
] as const;

export type PlayerEvent = (typeof PlayerEvents)[number];

/** Vimeo builds its player after the page has loaded, so the script waits a second. */
export const vimeoPlayerScript = (url: string) => `(() => {
  function send(name, data) {
    const message = JSON.stringify({ name, data });
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(message);
    else window.location.hash = message;
  }
  let wasVisible = ${!url.includes('controls=0')};

  setTimeout(() => {
    const video = document.querySelector('video');
    const controls = document.querySelector('.vp-controls');

    for (const name of ['fullscreenchange', 'webkitfullscreenchange']) {
      document.addEventListener(name, e => {
        const isFullscreen = document.fullscreenElement || document.webkitFullscreenElement;
        send('fullscreenchange', { e, orientation: isFullscreen ? 'landscape' : 'portrait' });
      });
    }

    video?.addEventListener('timeupdate', () => {
      const { currentTime, duration } = video;
      send('timeupdate', { currentTime, duration, percent: ((currentTime / duration) * 100).toFixed(0) });
    });
    for (const name of ${JSON.stringify([...mediaEvents, 'volumechange', 'waiting'])}) {
      video?.addEventListener(name, event => send(name, event));
    }

    setInterval(() => {
      if (!controls || wasVisible !== controls.classList.contains('invisible')) return;
      wasVisible = !wasVisible;
      send('controlschange', { visible: wasVisible });
    }, 300);
  }, 1000);
})(); true;`;
