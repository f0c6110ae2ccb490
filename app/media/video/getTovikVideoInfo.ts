// Asks the live-streaming service for the stream, name and thumbnail behind one of its web-player URLs.
import { tovikApi } from '@/app/media/videoHosts';
import { readText } from '@/app/storage/content/readJson';
import { DeviceUtil } from '@/platform/device';
import { http } from '@/platform/http';
import { keyValue } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';

export const TOVIK_VIDEO_TYPE = { EVENT: 'event', LIBRARY: 'library', PLAYLIST: 'playlist' } as const;
export type TovikVideoType = (typeof TOVIK_VIDEO_TYPE)[keyof typeof TOVIK_VIDEO_TYPE];

export interface TovikVideo {
  /** The HLS manifest on iOS, the DASH manifest elsewhere. */
  streamingUrl?: string;
  name?: string;
  description?: string;
  thumbnail?: string | null;
}

export type TovikVideoInfo =
  { type: 'event' | 'library'; data: TovikVideo } | { type: 'playlist'; data: TovikVideo[] };

interface Manifests {
  hlsUrl?: unknown;
  dashUrl?: unknown;
}

interface LibraryReply {
  title?: unknown;
  description?: unknown;
  cdnManifestUrls?: Manifests[];
  thumbnails?: { representations?: { publicUrl?: unknown }[] }[];
}

interface EventReply {
  name?: unknown;
  description?: unknown;
  cloud?: Manifests;
  clientId?: unknown;
}

/** "unknown" when the service has no such video, and "failed" when another try may help. Never rejects. */
export async function getTovikVideoInfo(url: string): Promise<TovikVideoInfo | 'unknown' | 'failed'> {
  try {
    const { type, id } = parsePlayerUrl(url);
    if (type === TOVIK_VIDEO_TYPE.PLAYLIST) {
      const entries = await getJson(`${tovikApi.mediaMetadata}/api/v1/playlists/player/${id}`);
      if (!Array.isArray(entries)) throw new Error('The reply holds no playlist');
      return { type, data: entries.map(readLibraryVideo).map(forPlatform) };
    }
    return type === TOVIK_VIDEO_TYPE.LIBRARY
      ? { type, data: forPlatform(await fetchLibraryVideo(id)) }
      : { type: TOVIK_VIDEO_TYPE.EVENT, data: forPlatform(await fetchEvent(id)) };
  } catch (error) {
    console.warn("The streaming service's video couldn't be looked up", error);
    return error instanceof UnknownVideo ? 'unknown' : 'failed';
  }
}

/** The id comes from a church's link and goes into a request path, so it is returned percent-encoded. */
function parsePlayerUrl(url: string) {
  const query = new URLSearchParams(url.split('?')[1]);
  return { type: query.get('type'), id: encodeURIComponent(query.get('id') ?? '') };
}

class UnknownVideo extends Error {}

async function getJson(url: string): Promise<object> {
  const reply = await http(url, { method: 'GET', headers: {} });
  if ([400, 404, 410].includes(reply.status)) throw new UnknownVideo(`The service answered ${reply.status}`);
  if (reply.status < 200 || reply.status > 299) throw new Error(`The service answered ${reply.status}`);
  const body = await reply.json();
  if (typeof body !== 'object' || body === null) throw new Error('The reply holds no video');
  return body;
}

const readManifests = (manifests?: Manifests) => ({
  hlsUrl: readText(manifests?.hlsUrl),
  dashUrl: readText(manifests?.dashUrl),
});

const readLibraryVideo = (reply: LibraryReply | null) => ({
  ...readManifests(reply?.cdnManifestUrls?.[0]),
  name: readText(reply?.title),
  description: readText(reply?.description),
  thumbnail: readText(reply?.thumbnails?.[0]?.representations?.[0]?.publicUrl),
});

const fetchLibraryVideo = async (id: string) =>
  readLibraryVideo(await getJson(`${tovikApi.webEvents}/api/v1/library/${id}`));

async function fetchEvent(id: string) {
  const clientId = await keyValue.getItem(Storage.TOVIK_CLIENT_ID);
  const query = clientId ? `?clientId=${encodeURIComponent(clientId)}` : '';
  const reply: EventReply = await getJson(`${tovikApi.webEvents}/api/v1/eventprofiles/latest/${id}${query}`);
  const assignedId = readText(reply.clientId);
  if (!clientId && assignedId) await keyValue.setItem(Storage.TOVIK_CLIENT_ID, assignedId);
  return {
    ...readManifests(reply.cloud),
    name: readText(reply.name),
    description: readText(reply.description),
    thumbnail: null,
  };
}

function forPlatform({
  hlsUrl,
  dashUrl,
  ...video
}: TovikVideo & ReturnType<typeof readManifests>): TovikVideo {
  return { ...video, streamingUrl: DeviceUtil.os === 'ios' ? hlsUrl : dashUrl };
}
