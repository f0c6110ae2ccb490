import { createUpdatedBundles, type UpdatesModule } from './createUpdatedBundles';

interface Service {
  running: string;
  published: string;
  /** Absent: the same as when the app checked. */
  fetched?: string;
}

function fakeUpdates({ running, published, fetched = published }: Service) {
  const manifest = (bundleName: string) => ({ id: 'update', extra: { bundleName } });
  return {
    isEmbeddedLaunch: !running,
    manifest: manifest(running),
    checkForUpdateAsync: jest.fn(async () =>
      published ? { isAvailable: true, manifest: manifest(published) } : { isAvailable: false },
    ),
    fetchUpdateAsync: jest.fn(async () => ({ isNew: true, manifest: manifest(fetched) })),
    reloadAsync: jest.fn(async () => {}),
  } as unknown as jest.Mocked<UpdatesModule>;
}

test('a published bundle is installed, and runs next', async () => {
  const shell = createUpdatedBundles(fakeUpdates({ running: 'old', published: 'new' }), '1.0.0');
  expect([shell.currentBundle, await shell.currentBundleAsync()]).toEqual(['old', 'old']);
  await shell.installBundleAsync('https://ignored.example', 'new');
  expect([shell.currentBundle, await shell.currentBundleAsync()]).toEqual(['old', 'new']);
});

test.each([
  { running: '', asked: '1.0.0' },
  { running: 'old', asked: 'old' },
])('the running bundle needs no download: $asked', async ({ running, asked }) => {
  const updates = fakeUpdates({ running, published: 'new' });
  await createUpdatedBundles(updates, '1.0.0').installBundleAsync('', asked);
  expect(updates.checkForUpdateAsync).not.toHaveBeenCalled();
});

test.each([
  { case: 'nothing is published', published: '', next: 'old' },
  { case: 'another bundle is published', published: 'other', next: 'old' },
  { case: 'another one is published before the fetch', published: 'new', fetched: 'other', next: 'other' },
])('an installation is rejected with a report when $case', async ({ published, fetched, next }) => {
  const shell = createUpdatedBundles(fakeUpdates({ running: 'old', published, fetched }), '1.0.0');
  await expect(shell.installBundleAsync('', 'new')).rejects.toMatchObject({
    message: 'The bundle "new" can\'t be installed',
    attributes: {},
    metrics: { Duration: expect.any(Number) },
  });
  expect(await shell.currentBundleAsync()).toBe(next);
});
