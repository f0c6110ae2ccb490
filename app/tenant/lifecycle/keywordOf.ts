// Which church a link names: the last part of its path is the church's keyword.

/** Links that lead to a screen or to content. */
const leadsInside = /^(static\/ProfileScreen|content\/container\/[^/]+(\/item\/[^/]+)?)\/?$/;

/** Undefined for a link into the app; empty when the link names nothing. */
export function keywordOf(link: string): string | undefined {
  const [address = ''] = link.split(/[?#]/);
  if (leadsInside.test(address.replace(/^[^/]*:\/\//, ''))) return undefined;
  const keyword = address.replace(/\/$/, '').split('/').at(-1) ?? '';
  try {
    return decodeURIComponent(keyword);
  } catch {
    return keyword;
  }
}
