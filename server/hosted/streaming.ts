// Stand-in for the live-streaming service: its lookups, its web player and its HLS streams.
import { randomUUID } from 'node:crypto';
import { type Context, Hono } from 'hono';
import { film } from '@/server/media/recordings';
import { recordingAnswer } from '@/server/media/routes';
import { contentTypeOf } from '@/server/web/contentTypes';
import type { World } from '@/server/world';
import { playerPage } from './playerPage';
import { findVideo, type HostedVideo, stillOf } from './videos';

const streamHost = 'cdn.tovik.example';

/** How long a live event has been running when it is first looked up. */
const headStartSeconds = 90;

/** Chromium plays no DASH, so both fields hold the HLS manifest. */
function manifestUrls(path: string) {
  const url = `https://${streamHost}/${path}/index.m3u8`;
  return { hlsUrl: url, dashUrl: url };
}

const libraryRecord = (c: Context, { id, title, description, picture }: Omit<HostedVideo, 'hosting'>) => ({
  title,
  description,
  cdnManifestUrls: [manifestUrls(`library/${id}`)],
  thumbnails: [{ representations: [{ publicUrl: stillOf(picture, new URL(c.req.url).origin) }] }],
});

const secondsSince = (start: number) => (Date.now() - start) / 1000;

/** Lists the segments that have been broadcast by now. */
function liveManifest(start: number): string {
  const seconds = Math.min(secondsSince(start), film.seconds);
  const segments = Array.from(
    { length: Math.floor(seconds / film.segmentSeconds) },
    (_, index) => `#EXTINF:${film.segmentSeconds},\n${index}.m4s`,
  );
  return [
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    `#EXT-X-TARGETDURATION:${film.segmentSeconds}`,
    '#EXT-X-MEDIA-SEQUENCE:0',
    '#EXT-X-PLAYLIST-TYPE:EVENT',
    '#EXT-X-MAP:URI="init.mp4"',
    ...segments,
    ...(seconds === film.seconds ? ['#EXT-X-ENDLIST'] : []),
    '',
  ].join('\n');
}

export function streamingRoutes(world: () => World) {
  const routes = new Hono().basePath('/hosted');

  routes.get('/webevents.tovik.example/api/v1/library/:id', c => {
    const video = findVideo('the streaming library', c.req.param('id'));
    return video ? c.json(libraryRecord(c, video)) : c.notFound();
  });

  routes.get('/media-metadata.tovik.example/api/v1/playlists/player/:id', c => {
    const playlist = findVideo('a playlist', c.req.param('id'));
    if (playlist?.hosting.on !== 'a playlist') return c.notFound();
    return c.json(
      playlist.hosting.videos.map((video, index) =>
        libraryRecord(c, { ...video, id: `${playlist.id}-${index}` }),
      ),
    );
  });

  routes.get('/webevents.tovik.example/api/v1/eventprofiles/latest/:id', c => {
    const event = findVideo('a live stream', c.req.param('id'));
    if (!event) return c.notFound();
    const { broadcasts } = world();
    if (secondsSince(broadcasts.get(event.id) ?? 0) >= film.seconds) {
      broadcasts.set(event.id, Date.now() - headStartSeconds * 1000);
    }
    return c.json({
      name: event.title,
      description: event.description,
      // With its start in the URL, a broadcast still ends for its viewers after the next one has begun.
      cloud: manifestUrls(`live/${broadcasts.get(event.id)}`),
      clientId: c.req.query('clientId') ?? randomUUID(),
    });
  });

  routes.get('/control.tovik.example/webplayer/video.html', c => {
    const { type, id } = c.req.query();
    const service =
      type === 'library' ? 'the streaming library' : type === 'playlist' ? 'a playlist' : 'a live stream';
    const video = findVideo(service, id);
    return video ? c.html(playerPage(video, { script: 'video.controls = true; play();' })) : c.notFound();
  });

  routes.get(`/${streamHost}/live/:start{\\d+}/index.m3u8`, c =>
    c.body(liveManifest(Number(c.req.param('start'))), 200, { 'content-type': contentTypeOf(c.req.path) }),
  );
  routes.get(`/${streamHost}/:kind/:id/:file`, c =>
    recordingAnswer(c, `${film.streamFolder}/${c.req.param('file')}`),
  );

  return routes;
}
