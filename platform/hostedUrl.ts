// In a build that talks to the demo server, sends requests for the video services to that server's stand-ins.
import { Shell } from './shell';

const hostsWithStandIns = new Set([
  'www.youtube.com',
  'img.youtube.com',
  'vimeo.com',
  'player.vimeo.com',
  'control.tovik.example',
  'webevents.tovik.example',
  'media-metadata.tovik.example',
  'cdn.tovik.example',
]);

/** Without a URL of its own, a build talks to the demo server. */
const isDemoBuild = () => !process.env.EXPO_PUBLIC_API_URL || process.env.EXPO_PUBLIC_API_IS_DEMO === 'true';

/** Where `url` is really loaded from. Only `platform/` calls this: the app keeps and stores the real URLs. */
export function toHostedUrl(url: string): string {
  const [, host = '', rest] = /^https?:\/\/([^/?#]+)(.*)$/.exec(url) ?? [];
  return hostsWithStandIns.has(host) && isDemoBuild()
    ? `${Shell.mobileApiBaseUrl}/hosted/${host}${rest}`
    : url;
}
