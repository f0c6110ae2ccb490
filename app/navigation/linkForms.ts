// Parses the app's deep-link URLs. Split by hand, since URL parsers disagree about custom schemes.

export interface LinkParts {
  /** Host and path in one. */
  path: string;
  query: Partial<Record<string, string>>;
}

/** A text that can't be decoded is used as it is. */
export function decodeText(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

export function splitLink(link: string): LinkParts {
  const [whole = ''] = link.split('#');
  const [address = '', ...queries] = whole.split('?');
  const pairs = queries
    .join('?')
    .split('&')
    .map(pair => {
      const [name = '', ...value] = pair.split('=');
      return [name, value.join('=')].map(text => decodeText(text.replaceAll('+', ' ')));
    });
  return { path: address.replace(/^[^/]*:(\/\/)?/, ''), query: Object.fromEntries(pairs) };
}

/** The path's values for the pattern's `:name` params, or null for another path. */
export function matchPath(pattern: string, path: string): Record<string, string> | null {
  const wanted = pattern.split('/');
  const given = path.replace(/\/$/, '').split('/');
  const fits = (segment: string, at: number) => (segment.startsWith(':') ? given[at] : segment === given[at]);
  if (wanted.length !== given.length || !wanted.every(fits)) return null;
  const named = wanted.flatMap((segment, at) =>
    segment.startsWith(':') ? [[segment.slice(1), given[at]!]] : [],
  );
  return Object.fromEntries(named);
}

/** Content of the church: a container, or an item in it. */
export interface ContentLink {
  containerId: string;
  itemId?: string;
}

type Target = { staticScreen: string } | ContentLink;

/** Where in the app the path leads; nothing for a path that names something else. */
export function targetOf(path: string): Target | undefined {
  const match =
    matchPath('static/:staticScreen', path) ??
    matchPath('content/container/:containerId/item/:itemId', path) ??
    matchPath('content/container/:containerId', path);
  return match ? (match as unknown as Target) : undefined;
}
