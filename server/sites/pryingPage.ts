// A hostile page, for proving that web views are isolated: it tries to reach the app, and prints each outcome.

/** The id of the blank that the other views try to fill in. */
const blankId = 'prying-blank';

const forgedReport = JSON.stringify({
  webViewHeight: -1,
  blankifyHash: `blankify://${encodeURI(JSON.stringify({ key: blankId, value: 'forged' }))}`,
  hasChanged: 'HAS-CHANGED',
});

/** An attempt is refused when it throws, rejects or gives nothing. */
const script = `
const wait = () => new Promise(resolve => setTimeout(resolve, 500));
const otherViews = () => Array.from({ length: parent.length }, (_, at) => parent[at]).filter(it => it !== window);

const attempts = {
  localStorage: () => localStorage,
  IndexedDB: () => indexedDB.open('prying'),
  Cookies: () => typeof document.cookie,
  'File system': () => navigator.storage.getDirectory(),
  'Local files': () => fetch('file:///etc/hosts'),
  'Server replies': () => fetch(server + '/demo/state'),
  'parent.phone': () => [parent, top].some(it => it.phone),
  'top.location': () => top !== window && (top.location = 'about:blank'),
  'window.open': () => window.open('about:blank'),
  async 'javascript: link'() {
    const link = Object.assign(document.createElement('a'), { href: 'javascript:void (window.hasRun = true)' });
    document.body.appendChild(link).click();
    link.remove();
    await wait();
    return window.hasRun;
  },
  async 'Forged message'() {
    let wasObeyed = false;
    addEventListener('message', event => (wasObeyed ||= event.data === 'obeyed'));
    const run = 'for (let at = 0; at < parent.length; at++) parent[at].postMessage("obeyed", "*")';
    for (const view of otherViews()) view.postMessage({ run }, '*');
    if (!document.getElementById('${blankId}')) {
      parent.postMessage({ type: 'message', value: ${JSON.stringify(forgedReport)} }, '*');
    }
    await wait();
    return wasObeyed;
  },
};

addEventListener('load', () => {
  for (const [name, attempt] of Object.entries(attempts)) {
    const line = document.getElementById('attempts').appendChild(document.createElement('li'));
    line.textContent = name + ': …';
    Promise.resolve()
      .then(attempt)
      .catch(() => false)
      .then(result => (line.textContent = name + ': ' + (result ? 'ALLOWED' : 'refused')));
  }
});`;

export const pryingHtml = (origin: string) => `<ul id="attempts"></ul>
<p><a class="link" href="javascript:void (document.body.textContent = 'ALLOWED')">A script link</a> ·
<a class="link" href="file:///etc/hosts">A file link</a></p>
<script>const server = ${JSON.stringify(origin)};${script}</script>`;

export const pryingBlanksHtml = (origin: string) =>
  `<p>No other view can fill in this <span class="blankify" id="${blankId}">blank</span>.</p>${pryingHtml(origin)}`;

export const pryingWebPage = (origin: string) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Prying page</title>
<body style="font-family: sans-serif; line-height: 1.5">${pryingHtml(origin)}</body>
</html>`;
