import { tovikApi } from '@/app/media/videoHosts';
import { fakeDevice } from '@/platform/device/index.fake';
import { fakeHttp } from '@/platform/http/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { getTovikVideoInfo } from './getTovikVideoInfo';

const link = (query: string) => `https://control.tovik.example/webplayer/video.html?${query}`;
const manifests = { hlsUrl: 'a.m3u8', dashUrl: 'a.mpd' };
const entry = {
  title: 'Oxen',
  description: 'Luke 14',
  cdnManifestUrls: [manifests],
  thumbnails: [{ representations: [{ publicUrl: 'a.jpg' }] }],
};
const video = { name: 'Oxen', description: 'Luke 14', thumbnail: 'a.jpg', streamingUrl: 'a.mpd' };

function answer(body: unknown, status = 200) {
  fakeHttp.answer = () => ({ body, status });
}
const askedUrls = () => fakeHttp.asked.map(({ url }) => url);

beforeEach(() => {
  for (const fake of [fakeHttp, fakeKeyValue, fakeDevice]) fake.reset();
  jest.spyOn(console, 'warn').mockImplementation();
});

test.each([
  ['android', 'a.mpd'],
  ['ios', 'a.m3u8'],
] as const)('a library video streams on %s from %s', async (os, streamingUrl) => {
  fakeDevice.set({ os });
  answer(entry);
  expect(await getTovikVideoInfo(link('type=library&id=1'))).toEqual({
    type: 'library',
    data: { ...video, streamingUrl },
  });
});

test('a playlist keeps its order, and its incomplete entries', async () => {
  answer([entry, { title: 'Bare', thumbnails: [] }, null]);
  expect(await getTovikVideoInfo(link('type=playlist&id=1'))).toEqual({
    type: 'playlist',
    data: [video, { name: 'Bare' }, {}],
  });
  expect(askedUrls()).toEqual([`${tovikApi.mediaMetadata}/api/v1/playlists/player/1`]);
});

test('the first client id is kept for events alone, and an id cannot leave its path', async () => {
  answer({ name: 'Live', cloud: manifests, clientId: 'first' });
  expect(await getTovikVideoInfo(link('id=1'))).toEqual({
    type: 'event',
    data: { name: 'Live', streamingUrl: 'a.mpd', thumbnail: null },
  });
  answer({ clientId: 'second' });
  for (const query of ['type=other&id=1', 'type=event&id=1', 'type=library&id=..%2Fusers%3Fall']) {
    await getTovikVideoInfo(link(query));
  }
  expect(askedUrls().map(url => url.replace(`${tovikApi.webEvents}/api/v1/`, ''))).toEqual([
    'eventprofiles/latest/1',
    'eventprofiles/latest/1?clientId=first',
    'eventprofiles/latest/1?clientId=first',
    'library/..%2Fusers%3Fall',
  ]);
});

test.each([
  ['no JSON', 'library', '<html>', 200, 'failed'],
  ['JSON null', 'event', 'null', 200, 'failed'],
  ['an error in JSON', 'library', { error: 'Down' }, 503, 'failed'],
  ['a playlist that is no list', 'playlist', entry, 200, 'failed'],
  ['an id that the service does not know', 'event', { error: 'Not found' }, 404, 'unknown'],
])('%s, for the type "%s"', async (_, type, body, status, outcome) => {
  answer(body, status);
  expect(await getTovikVideoInfo(link(`type=${type}&id=1`))).toBe(outcome);
});
