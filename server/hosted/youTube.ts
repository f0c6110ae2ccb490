// Stand-in for YouTube: the still images, and the part of the IFrame Player API that the app's page uses.
import { Hono } from 'hono';
import { filmPath, findVideo, hostedVideos, stillOf } from './videos';

// Part of the script, since a sandboxed page can't read this server's replies.
const videos = Object.fromEntries(
  hostedVideos.flatMap(({ id, hosting, picture }) =>
    hosting.on === 'YouTube'
      ? [[id, { poster: stillOf(picture), isEmbeddable: hosting.isEmbeddable ?? true }]]
      : [],
  ),
);

const iframeApi = `{
  const videos = ${JSON.stringify(videos)};
  const scriptUrl = document.currentScript.src;
  const PlayerState = { UNSTARTED: -1, ENDED: 0, PLAYING: 1, PAUSED: 2, BUFFERING: 3, CUED: 5 };
  const errors = { playback: 5, notFound: 100, notEmbeddable: 150 };
  const toCssSize = size => (/^\\d+$/.test(size) ? size + 'px' : size);

  function createNotice(text) {
    const notice = Object.assign(document.createElement('div'), { textContent: text });
    notice.style.cssText = 'display: grid; place-items: center; height: 100%; color: #FFF; font: 16px system-ui';
    return notice;
  }

  class Player {
    #video = document.createElement('video');
    #state = PlayerState.UNSTARTED;
    #emit;

    constructor(place, { videoId, width = 640, height = 360, playerVars = {}, events = {} }) {
      const video = this.#video;
      const emit = (this.#emit = (name, data) => events[name]?.({ target: this, data }));
      const enter = state => {
        if (state !== this.#state) emit('onStateChange', (this.#state = state));
      };
      Object.assign(video.style, { display: 'block', width: toCssSize(width), height: toCssSize(height) });
      (typeof place === 'string' ? document.getElementById(place) : place).replaceWith(video);

      const known = Object.hasOwn(videos, videoId) && videos[videoId];
      if (!known || !known.isEmbeddable) {
        video.replaceWith(createNotice('This video is unavailable'));
        setTimeout(() => emit('onError', known ? errors.notEmbeddable : errors.notFound));
        return;
      }
      video.onloadedmetadata = () => {
        emit('onReady');
        if (Number(playerVars.autoplay)) this.playVideo();
      };
      video.onwaiting = () => enter(PlayerState.BUFFERING);
      video.onplaying = () => enter(PlayerState.PLAYING);
      video.onpause = () => video.ended || enter(PlayerState.PAUSED);
      video.onended = () => enter(PlayerState.ENDED);
      video.onerror = () => emit('onError', errors.playback);
      video.controls = Number(playerVars.controls ?? 1) === 1;
      if (Number(playerVars.fs ?? 1) === 0) video.setAttribute('controlslist', 'nofullscreen');
      video.playsInline = true;
      video.poster = new URL(known.poster, scriptUrl);
      video.src = new URL(${JSON.stringify(filmPath)}, scriptUrl);
      video.currentTime = Number(playerVars.start ?? 0);
    }

    // Other rejections mean that a pause came first, or that the element has reported an error.
    playVideo() {
      this.#video.play().catch(({ name }) => name === 'NotAllowedError' && this.#emit('onAutoplayBlocked'));
    }
    pauseVideo() { this.#video.pause(); }
    // As documented, a seek starts a player that hasn't played yet.
    seekTo(seconds) {
      this.#video.currentTime = seconds;
      if (this.#state === PlayerState.UNSTARTED) this.playVideo();
    }
    getCurrentTime() { return this.#video.currentTime; }
    getDuration() { return this.#video.duration || 0; }
    getPlayerState() { return this.#state; }
  }

  window.YT = { Player, PlayerState };
  setTimeout(() => window.onYouTubeIframeAPIReady?.());
}`;

export function youTubeRoutes() {
  const routes = new Hono().basePath('/hosted');

  routes.get('/www.youtube.com/iframe_api', c =>
    c.body(iframeApi, 200, { 'content-type': 'text/javascript; charset=utf-8' }),
  );

  routes.get('/img.youtube.com/vi/:id/0.jpg', c => {
    const video = findVideo('YouTube', c.req.param('id'));
    return video ? c.redirect(stillOf(video.picture)) : c.notFound();
  });

  return routes;
}
