// Stand-in for Vimeo: the player page and the thumbnails. The page posts nothing; the app injects a script for that.
import { Hono } from 'hono';
import { playerPage } from './playerPage';
import { findVideo, stillOf } from './videos';

const controls = `<div class="vp-controls">
  <button type="button">Play</button>
  <input type="range" aria-label="Position" value="0" step="any" />
  <time>0:00</time>
</div>`;

const style = `
  .vp-controls {
    position: fixed; inset: auto 8px 8px; display: flex; align-items: center; gap: 10px; padding-right: 12px;
    border-radius: 6px; background: #000C; color: #FFF; font: 600 13px system-ui, sans-serif; transition: opacity .25s;
  }
  .vp-controls.invisible { opacity: 0; pointer-events: none; }
  button { width: 64px; height: 44px; border: 0; background: none; color: inherit; font: inherit; cursor: pointer; }
  input { flex: 1; min-width: 0; accent-color: #4FC3F7; }
  time { font-variant-numeric: tabular-nums; }`;

const script = `
  const [bar, button, slider, time] = document.querySelectorAll('.vp-controls, .vp-controls > *');
  let hiding;
  function showBar() {
    bar.classList.remove('invisible');
    button.textContent = video.paused ? 'Play' : 'Pause';
    clearTimeout(hiding);
    if (!video.paused) hiding = setTimeout(() => bar.classList.add('invisible'), 3000);
  }
  for (const event of ['play', 'pause', 'pointermove', 'pointerdown', 'focusin', 'input']) {
    document.addEventListener(event, showBar, true);
  }
  button.onclick = () => (video.paused ? play() : video.pause());
  slider.oninput = () => (video.currentTime = slider.value);
  video.ondurationchange = () => (slider.max = video.duration);
  video.ontimeupdate = () => {
    const seconds = Math.floor(video.currentTime);
    slider.value = video.currentTime;
    time.textContent = Math.floor(seconds / 60) + ':' + String(seconds % 60).padStart(2, '0');
  };
  function start() {
    video.currentTime = parseFloat(address.hash.replace('#t=', '')) || 0;
    if (address.searchParams.get('autoplay') === '1') play();
  }
  if (video.readyState) start();
  else video.onloadedmetadata = start;`;

export function vimeoRoutes() {
  const routes = new Hono();

  routes.get('/hosted/player.vimeo.com/video/:id', c => {
    const video = findVideo('Vimeo', c.req.param('id'));
    return video ? c.html(playerPage(video, { controls, style, script })) : c.notFound();
  });

  routes.get('/hosted/vimeo.com/api/v2/video/:file{\\d+\\.json}', c => {
    const video = findVideo('Vimeo', c.req.param('file').replace('.json', ''));
    if (!video) return c.notFound();
    return c.json([{ thumbnail_large: stillOf(video.picture, new URL(c.req.url).origin) }]);
  });

  // The mobile API looks thumbnails up on the app's behalf.
  routes.get('/mobile/video/vimeo/:id/thumbnail', c => {
    const video = findVideo('Vimeo', c.req.param('id'));
    return video ? c.redirect(stillOf(video.picture)) : c.notFound();
  });

  return routes;
}
