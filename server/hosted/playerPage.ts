// The page that the stand-ins' web players share: a video that fills the window.
import { html, raw } from 'hono/html';
import { filmPath, type HostedVideo, stillOf } from './videos';

interface Player {
  /** Lies over the video. */
  controls?: string;
  style?: string;
  /** Finds the element as `video`, and the page's URL as `address`. */
  script: string;
}

// A page that a web view in a browser has fetched finds its URL in `baseURI`, not in `location`.
export const playerPage = ({ title, picture }: HostedVideo, { controls = '', style = '', script }: Player) =>
  html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${title}</title>
    <style>
      html, body { height: 100%; margin: 0; overflow: hidden; background: #000; }
      video { display: block; width: 100%; height: 100%; }
      ${raw(style)}
    </style>
  </head>
  <body>
    <video src="${filmPath}" poster="${stillOf(picture)}" playsinline></video>
    ${raw(controls)}
    <script>{
      const video = document.querySelector('video');
      const address = new URL(document.baseURI);
      // Without a gesture, autoplay may be refused; the controls then offer Play.
      const play = () => video.play().catch(error => console.info(error.message));
      ${raw(script)}
    }</script>
  </body>
</html>`;
