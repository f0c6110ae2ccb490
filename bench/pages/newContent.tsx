// Browser side of the content update benchmark: downloads, swaps in and reads a large church's content, with
// the download bar.
import { createRoot } from 'react-dom/client';
import { View } from 'react-native';
import { DownloadBar } from '@/app/lifecycle/updates/DownloadBar';
import { sideFile } from '@/app/storage/content/contentFiles';
import { createDelivery } from '@/app/storage/content/delivery';
import { downloadContent } from '@/app/storage/content/downloadContent';
import { setBeforeContentOpens } from '@/app/storage/sqlite/beforeContentOpens';
import { PlatformDao } from '@/app/storage/sqlite/PlatformDao';
import { newScreen, slowFrames, timed } from '@/bench/support/inPage';
import { FileSystem } from '@/platform/files';
import { keyValue } from '@/platform/keyValue';
import { sqlite } from '@/platform/sqlite';

/**
 * Measures a content update from the download to the first read, and how smoothly the page runs
 * meanwhile. `install` has to come before the reads, since it registers the hook that swaps staged
 * content in when the database opens. The current `delivery` is shared between that hook and the
 * reads, and `readFirst` replaces it to imitate a new start.
 */
const dbUrl = '/content/northgate/1';
const info = { dbVersion: '1', dbUrl, dbSize: 9_000_000, dbSizeCompressed: 0 };
const church = { tenantId: 'northgate' };
const query = "SELECT child FROM container_children WHERE parent = '*'";

const content = new PlatformDao();
let delivery = createDelivery();

async function read() {
  const rows = await content.executeSQL(query);
  // A result that is not an array is treated as a failure too, so a failed query cannot pass as a
  // quick one.
  if (!Array.isArray(rows) || rows.length !== 1) throw new Error('There should be one root');
}

/** The church's content is in place, and nothing is staged. */
export async function install() {
  await keyValue.setItem('ACTIVE_TENANT', JSON.stringify(church));
  // The function looks up `delivery` when it is called, so it also reaches the object that
  // `readFirst` puts there later. Handing over the first object's own method would leave the hook
  // with the old one.
  setBeforeContentOpens(() => delivery.swapIfStaged());
  await delivery.fetch(info, church.tenantId);
  await read();
}

/** As after a new start. */
async function readFirst() {
  // Closing makes the next read open the database again, and only then does the hook run. Both
  // steps stay outside the measured time.
  await content.close();
  delivery = createDelivery();
  return timed(read);
}

export async function readStaged() {
  await delivery.fetch(info, church.tenantId);
  const time = await readFirst();
  const { staged } = await delivery.versions(church.tenantId);
  if (staged) throw new Error('The staged content should be in place');
  return time;
}

/**
 * Expects that nothing is staged, so its distance from `readStaged` shows what the swap costs.
 */
export const readUnstaged = readFirst;

export const readOften = () => timed(read, 100);

export async function readOftenBare() {
  const file = await sqlite.open('platform.sqlite');
  return timed(() => file.run(query), 100);
}

const downloadAside = () => downloadContent(FileSystem, dbUrl, `${FileSystem.documentsFolder}/${sideFile}`);

export const download = () => timed(downloadAside);

/**
 * The browser's cache is bypassed, so the bytes are transferred anew on each call. Reading the
 * whole body makes the time last until the final byte.
 */
export const fetchPlain = () => timed(async () => (await fetch(dbUrl, { cache: 'no-store' })).arrayBuffer());

const watchedTime = 2000;
const root = createRoot(newScreen());

/**
 * Both calls render into the same root, so the second updates the bar that is already mounted, and
 * `isDbDownloading` is the one property that changes.
 */
const showBar = (isDbDownloading: boolean) =>
  root.render(
    <View style={{ flex: 1 }}>
      <DownloadBar
        isHidden={false}
        isPullingToRefresh={false}
        isDbDownloading={isDbDownloading}
        isDbApplyPending={false}
        dbDownloadError={null}
        primaryColor="#1D3F5E"
        tenantCurrentDbInfo={info}
        deepLinkInProgress={false}
        isOnSplashScreen={false}
        applyNewDb={() => {}}
      />
    </View>,
  );

export async function framesAtRest() {
  showBar(false);
  return slowFrames(watchedTime);
}

/** The line has to be slow, so that the download outlasts the measurement. */
export async function framesWhileDownloading() {
  showBar(true);
  const arriving = downloadAside();
  // Leaves the start of the download out of the measurement. With the 2000 milliseconds of
  // watching, the download has to last more than 2.5 seconds.
  await new Promise(resolve => setTimeout(resolve, 500));
  const slowest = await slowFrames(watchedTime);
  if (!document.body.textContent.includes('Downloading updates...'))
    throw new Error('The bar should be there');
  // Waiting here keeps the download from running into the next measurement, and lets its failure
  // surface.
  await arriving;
  return slowest;
}
