// The script that connects a page in a sandboxed frame to the browser's web view, and the messages between them.

export interface BridgeMessage {
  /** 'message' carries what the page posted, 'link' a clicked URL, 'form' a `SentForm`, and 'title' the page's title. */
  type: 'message' | 'link' | 'form' | 'title';
  value: string;
}

export interface SentForm {
  url: string;
  /** URL-encoded. */
  fields: string;
}

/** The page can post anything in the bridge's name. */
export function readBridgeMessage(data: unknown): BridgeMessage | undefined {
  const { type, value } = (data ?? {}) as Partial<Record<keyof BridgeMessage, unknown>>;
  const isKnown = type === 'message' || type === 'link' || type === 'form' || type === 'title';
  return isKnown && typeof value === 'string' ? { type, value } : undefined;
}

export function readSentForm(value: string): SentForm | undefined {
  try {
    const { url, fields } = JSON.parse(value) ?? {};
    return typeof url === 'string' && typeof fields === 'string' ? { url, fields } : undefined;
  } catch {
    return undefined;
  }
}

type Frame = { postMessage(message: unknown, targetOrigin: string): void };

/** A sandboxed frame has no origin to address. */
export const runInFrame = (frame: Frame, script: string) => frame.postMessage({ run: script }, '*');

const bridgeScript = `(() => {
  const app = parent;
  const { port1: toApp, port2: fromPage } = new MessageChannel();
  app.postMessage('connect', '*', [fromPage]);
  const post = (type, value) => toApp.postMessage({ type, value: String(value) });
  window.ReactNativeWebView = { postMessage: data => post('message', data) };

  addEventListener('message', event => {
    // The pages of other web views can post to this frame too.
    if (event.source !== app || typeof event.data?.run !== 'string') return;
    event.stopImmediatePropagation();
    (0, eval)(event.data.run);
  });

  addEventListener('click', event => {
    const link = event.target.closest?.('a[href], area[href]');
    if (!link || event.defaultPrevented) return;
    event.preventDefault();
    const href = link.getAttribute('href');
    if (href.startsWith('#')) document.getElementById(href.slice(1))?.scrollIntoView();
    else if (link.protocol !== 'javascript:') post('link', link.href);
  });

  // What the frame would load by itself is out of the web view's reach.
  addEventListener('submit', event => {
    const form = event.target;
    // Inputs of these names would hide the form's own properties.
    const [action, method, enctype] = ['action', 'method', 'enctype'].map(name => form.getAttribute(name) || '');
    const url = new URL(action, document.baseURI);
    const isOurs = url.protocol.startsWith('http') && url.origin === new URL(document.baseURI).origin;
    if (event.defaultPrevented || !isOurs || enctype.startsWith('multipart')) return;
    event.preventDefault();
    const fields = String(new URLSearchParams(new FormData(form, event.submitter)));
    if (method.toLowerCase() === 'post') return post('form', JSON.stringify({ url, fields }));
    url.search = fields;
    post('link', url);
  });

  addEventListener('DOMContentLoaded', () => {
    let title = '';
    const reportTitle = () => {
      if (title !== document.title) post('title', (title = document.title));
    };
    reportTitle();
    new MutationObserver(reportTitle).observe(document.head, { childList: true, subtree: true });
  });
})();`;

/** In an iPhone's browser, a page made for iPhones would be enlarged twice. */
export const textSizeScript = (scale: number) =>
  `Object.assign(document.documentElement.style, { fontSize: '${scale * 100}%', webkitTextSizeAdjust: '100%' });`;

/**
 * Without a base of its own, the page's relative URLs would point at the app. The additions may precede the
 * doctype, because `srcdoc` has no quirks mode.
 */
export function withBridge(html: string, baseUrl: string, textScale: number): string {
  const base = baseUrl.replaceAll('&', '&amp;').replaceAll('"', '&quot;');
  return `<base href="${base}"><script>${bridgeScript}${textSizeScript(textScale)}</script>${html}`;
}
