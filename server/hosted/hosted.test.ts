// Tests the stand-ins for the video services over HTTP.
import { type RunningServer, startServer } from '@/server/startServer';
import { hostedVideos } from './videos';

let server: RunningServer;
beforeAll(async () => {
  server = await startServer({ port: 0 });
});
afterAll(() => server.stop());
afterEach(() => jest.restoreAllMocks());

const request = (url: string) => fetch(url.replace('https://', `${server.url}/hosted/`));
const readJson = async (url: string) => (await request(url)).json();
const idOf = (title: string) => hostedVideos.find(video => video.title === title)!.id;

const webEvents = 'https://webevents.tovik.example/api/v1';

test.each([
  ['https://player.vimeo.com/video/{id}', 'Ten past three'],
  ['https://vimeo.com/api/v2/video/{id}.json', 'Ten past three'],
  ['https://img.youtube.com/vi/{id}/0.jpg', 'Why did God make mosquitoes?'],
  ['https://control.tovik.example/webplayer/video.html?type=library&id={id}', 'Five yoke of oxen'],
  [`${webEvents}/library/{id}`, 'Five yoke of oxen'],
  [`${webEvents}/eventprofiles/latest/{id}`, 'Sunday, live'],
  ['https://media-metadata.tovik.example/api/v1/playlists/player/{id}', 'Three songs from last Sunday'],
])('%s knows "%s" and no other id', async (url, title) => {
  expect((await request(url.replace('{id}', idOf(title)))).status).toBe(200);
  expect((await request(url.replace('{id}', '1'))).status).toBe(404);
});

test("a library video's manifest leads to its segments", async () => {
  const { cdnManifestUrls } = await readJson(`${webEvents}/library/${idOf('Five yoke of oxen')}`);
  const { hlsUrl } = cdnManifestUrls[0];
  const lastSegment = (await (await request(hlsUrl)).text()).match(/\d+\.m4s/g)!.at(-1)!;
  expect((await request(new URL(lastSegment, hlsUrl).href)).status).toBe(200);
});

test('a live event began before its first lookup, grows with the clock, and starts anew after its end', async () => {
  const lookUp = (query = '') =>
    readJson(`${webEvents}/eventprofiles/latest/${idOf('Sunday, live')}${query}`);
  async function progressOf({ cloud }: { cloud: { hlsUrl: string } }) {
    const manifest = await (await request(cloud.hlsUrl)).text();
    return { segments: manifest.match(/\.m4s/g)?.length, hasEnded: manifest.includes('ENDLIST') };
  }
  server.world.broadcasts.clear();
  const start = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(start);

  const first = await lookUp();
  expect(await progressOf(first)).toEqual({ segments: 22, hasEnded: false });

  clock.mockReturnValue(start + 40_000);
  expect(await lookUp(`?clientId=${first.clientId}`)).toEqual(first);
  expect(await progressOf(first)).toEqual({ segments: 32, hasEnded: false });

  clock.mockReturnValue(start + 150_000);
  expect(await progressOf(await lookUp())).toEqual({ segments: 22, hasEnded: false });
  expect(await progressOf(first)).toEqual({ segments: 60, hasEnded: true });
});
