// The URL of a bundled file in the browser, where `require` gives a URL or `{ uri }` instead of an asset number.

export function getAssetUrl(asset: number | string | { uri: string }): string {
  if (typeof asset === 'number') throw new Error(`Asset ${asset} has no URL in the web build`);
  return typeof asset === 'string' ? asset : asset.uri;
}
