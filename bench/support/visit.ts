// Opens a URL and records when milestones are reached, by the page's own clock, and what was requested until then.
// Nothing is intercepted: routing requests would turn the browser's cache off.
import type { ConsoleMessage, Page, Request } from 'playwright-core';

/** JavaScript expressions by name. Each is evaluated in the page until it is truthy. */
type Milestones<Name extends string> = Record<Name, string>;

export interface Reached {
  /** Milliseconds since the navigation began. */
  time: number;
  urls: string[];
}

const label = 'milestone';
const timeout = 120_000;

/** Checks after every DOM change, and in every frame for what only moves. */
const watcher = (milestones: Milestones<string>) => `{
  const pending = new Map([${Object.entries(milestones).map(([name, test]) => `['${name}', () => ${test}]`)}]);
  const check = () => {
    for (const [name, isReached] of pending) {
      if (!isReached()) continue;
      pending.delete(name);
      console.debug('${label}', name, performance.now());
    }
    if (!pending.size) observer.disconnect();
  };
  const checkEachFrame = () => {
    check();
    if (pending.size) requestAnimationFrame(checkEachFrame);
  };
  const observer = new MutationObserver(check);
  observer.observe(document, { childList: true, subtree: true });
  requestAnimationFrame(checkEachFrame);
}`;

/** Prepares the page once. Each call of the result is one visit, and leaves the page blank with its cache intact. */
export async function createVisitor<Name extends string>(
  page: Page,
  url: string,
  milestones: Milestones<Name>,
) {
  await page.addInitScript(`if (location.href === ${JSON.stringify(url)}) ${watcher(milestones)}`);

  return async function visit(): Promise<Record<Name, Reached>> {
    const urls = new Set<string>();
    const reached: Record<string, Reached> = {};
    const missing = () => Object.keys(milestones).filter(name => !reached[name]);
    const noteRequest = (request: Request) => urls.add(request.url());
    const isLastMilestone = (message: ConsoleMessage) => {
      const [first, name, time] = message.text().split(' ');
      if (first === label) reached[name!] = { time: Number(time), urls: [...urls] };
      return missing().length === 0;
    };
    page.on('request', noteRequest);
    await Promise.all([
      page.waitForEvent('console', { predicate: isLastMilestone, timeout }).catch(cause => {
        throw new Error(`${url} never reached: ${missing().join(', ')}`, { cause });
      }),
      page.goto(url, { waitUntil: 'commit' }),
    ]);
    page.off('request', noteRequest);
    await page.goto('about:blank');
    return reached;
  };
}

/** The kilobytes that the server sends for these URLs to a browser that accepts gzip. */
export async function transferSize(urls: string[]): Promise<number> {
  let bytes = 0;
  for (const url of urls) {
    const response = await fetch(url, { headers: { 'accept-encoding': 'gzip' } });
    if (!response.ok) throw new Error(`${url} answers ${response.status}`);
    const { byteLength } = await response.arrayBuffer();
    bytes += Number(response.headers.get('content-length') ?? byteLength);
  }
  return bytes / 1024;
}
