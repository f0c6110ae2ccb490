// Loads the pages of one browser web view and keeps their history, neither of which a sandboxed frame lets us see.
import { latestOnly } from '@/lib/async/latestOnly';
import { toHostedUrl } from '@/platform/hostedUrl';
import { phone } from '@/platform/simulated/phone';
import { getTextSize } from '@/platform/ui/text';
import { type SentForm, withBridge } from './bridge';
import type { LoadError, LoadRequest, NavigationState, WebViewSource } from './types';
import { isWebUrl, unsupportedUrlError } from './webUrl';

export interface FramePage {
  /** Differs for each load. */
  id: number;
  url: string;
  /** Includes the bridge. Absent when the frame has to load the URL itself. */
  html?: string;
}

interface Listener {
  onPage(page: FramePage): void;
  onLoadStart(request: LoadRequest): void;
  onLoad(request: LoadRequest): void;
  onError(error: LoadError): void;
  onNavigationStateChange(state: NavigationState): void;
}

const urlOf = (source: WebViewSource) => ('uri' in source ? source.uri : 'about:blank');

/**
 * Only a page of our own server can be read. For any other, the request just proves that the server answers:
 * a frame reports `load` even when it failed.
 */
async function fetchPage(url: string, fields?: string): Promise<Omit<FramePage, 'id'>> {
  if (!phone.state.isOnline) throw new Error('The phone is offline');
  const response = await fetch(
    url,
    fields === undefined
      ? { mode: 'no-cors' }
      : // What a page sends must not gain the app's rights.
        { method: 'POST', body: new URLSearchParams(fields), mode: 'same-origin', credentials: 'omit' },
  );
  if (response.headers.get('content-type')?.startsWith('text/html')) {
    // A response's URL has no fragment, which the page may need: a player finds its start time there.
    return { url: response.url + new URL(url).hash, html: await response.text() };
  }
  await response.body?.cancel();
  return { url };
}

export function createFrameSession(listener: Listener) {
  const begin = latestOnly();
  let history: WebViewSource[] = [];
  let state: NavigationState = { url: '', title: '', canGoBack: false, loading: false };
  let lastId = 0;

  function report(changes: Partial<NavigationState>) {
    state = { ...state, ...changes, canGoBack: history.length > 1 };
    listener.onNavigationStateChange(state);
  }

  /** Shows the last entry of the given history, which may be the answer to a form's fields. */
  async function load(entries: WebViewSource[], fields?: string) {
    const source = entries.at(-1);
    if (!source) return;
    const isLatest = begin();
    const url = urlOf(source);
    history = entries;
    if ('uri' in source && !isWebUrl(url)) return listener.onError(unsupportedUrlError(url));
    listener.onLoadStart({ url });
    report({ url, title: '', loading: true });
    try {
      const hostedUrl = toHostedUrl(url);
      const page = 'uri' in source ? await fetchPage(hostedUrl, fields) : { url, html: source.html };
      if (!isLatest()) return;
      const isRedirected = 'uri' in source && page.url !== hostedUrl && page.url !== new URL(hostedUrl).href;
      if (isRedirected) listener.onLoadStart({ url: page.url });
      const html = page.html === undefined ? undefined : withBridge(page.html, page.url, getTextSize());
      if (isLatest()) listener.onPage({ id: ++lastId, url: page.url, html });
    } catch (error) {
      if (!isLatest()) return;
      report({ loading: false });
      listener.onError({ url, description: String(error) });
    }
  }

  return {
    start: (source: WebViewSource) => load([source]),
    follow: (uri: string) => load([...history, { uri }]),
    send: ({ url, fields }: SentForm) => load([...history, { uri: url }], fields),
    reload: () => load(history),
    goBack: () => load(history.slice(0, -1)),
    /** Drops the result of a load that is under way. */
    stop: () => void begin(),
    setTitle: (title: string) => report({ title }),
    finishLoad({ url }: FramePage) {
      report({ url, loading: false });
      listener.onLoad({ url });
    },
  };
}
