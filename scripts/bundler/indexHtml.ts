// The page that starts the app in a browser.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { minifySync } from 'rolldown/utils';
import { expo } from '@/app.json';

interface PageFiles {
  script: string;
  databaseWorker: string;
  /** Chunks that the first screen needs: requested beside the script, instead of one after the other. */
  preloaded: string[];
  styles: string[];
  icon: string;
}

const chunkLoader = () =>
  minifySync('loadChunk.js', readFileSync(join(__dirname, 'loadChunk.browser.js'), 'utf8')).code;

export const indexHtml = ({ script, databaseWorker, preloaded, styles, icon }: PageFiles) => `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1, shrink-to-fit=no">
    <title>${expo.name}</title>
    <link rel="icon" href="/${icon}">
    <style>
      html, body, #root { height: 100% }
      body { overflow: hidden }
      #root { display: flex; flex: 1 }
      html { background: canvas }
      html:not([data-started]) { background: linear-gradient(203deg, #1173BC 13%, #1B409E) fixed; color: #fff }
      #spinner { position: fixed; inset: 50% 50% auto auto; margin: -18px -18px; box-sizing: border-box; width: 36px;
        height: 36px; border: 4.5px solid #fff3; border-top-color: currentcolor; border-radius: 50%;
        animation: spin .75s linear infinite }
      #failure { position: fixed; inset: 40% 0 auto; z-index: 1; font: 18px/2.5 system-ui; text-align: center }
      #failure button { font: inherit; padding: 0 24px }
      @media (scripting: none) { #spinner { display: none } }
      @keyframes spin { to { transform: rotate(1turn) } }
    </style>
    ${[
      ...preloaded.map(
        file => `<link rel="modulepreload" href="/${file}" onerror="this.dataset.failed = true">`,
      ),
      `<script data-build="${script}" data-worker="/${databaseWorker}">${chunkLoader()}</script>`,
      ...styles.map(file => `<link rel="stylesheet" href="/${file}">`),
      `<script type="module" src="/${script}" onerror="spinner.replaceWith(notLoaded.content)"></script>`,
    ].join('\n    ')}
  </head>
  <body>
    <noscript>You need to enable JavaScript to run this app.</noscript>
    <div id="spinner" role="progressbar" aria-label="Loading"></div>
    <template id="notLoaded">
      <div id="failure" role="alert">
        The app couldn't be loaded.<br><button type="button" onclick="location.reload()">Try again</button>
      </div>
    </template>
    <div id="root"></div>
  </body>
</html>
`;
