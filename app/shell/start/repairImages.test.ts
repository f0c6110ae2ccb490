/*
 * Runs the image repair on real folders, which `FileSystem` and node's own calls both see. The
 * set-up before each test is an iOS device about to run a downloaded bundle, with two shipped
 * images and nothing copied yet. The tests then repeat the repair, break it off at its last step,
 * or change a condition so that it has nothing to do.
 */
import { mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { fakeDevice } from '@/platform/device/index.fake';
import { FileSystem } from '@/platform/files';
import { fakeFileSystem } from '@/platform/files/index.fake';
import { Shell } from '@/platform/shell';
import { fakeShell } from '@/platform/shell/index.fake';
import { fixLocalImageAsset } from './repairImages';

const assets = `${FileSystem.documentsFolder}/bundles/2.0.0/assets`;
const shipped = `${FileSystem.packageFolder}/assets/app/images`;

beforeEach(() => {
  fakeFileSystem.reset();
  fakeDevice.set({ os: 'ios', osVersion: 17 });
  fakeShell.nextBundle = '2.0.0';
  mkdirSync(shipped, { recursive: true });
  for (const name of ['logo.png', 'cover.jpg']) writeFileSync(`${shipped}/${name}`, name);
});

afterAll(() => {
  fakeFileSystem.reset();
  fakeDevice.reset();
  fakeShell.reset();
});

test('a downloaded bundle gets the images that came with the app, and keeps them', async () => {
  await fixLocalImageAsset();
  expect(readdirSync(`${assets}/app/images`)).toEqual(['cover.jpg', 'logo.png']);

  // A second copy would begin by removing `assets`, and this file with it.
  writeFileSync(`${assets}/app/images/new.png`, 'new');
  await fixLocalImageAsset();
  expect(readdirSync(`${assets}/app/images`)).toContain('new.png');
});

test('an interrupted copy is made anew at the next start', async () => {
  // The move comes last, so both images already lie in `images.part` when it fails.
  fakeFileSystem.failing.move = new Error('killed');
  await expect(fixLocalImageAsset()).rejects.toThrow('killed');
  fakeFileSystem.failing = {};
  await fixLocalImageAsset();
  // The leftover `images.part` is gone too.
  expect(readdirSync(`${assets}/app`)).toEqual(['images']);
  expect(readdirSync(`${assets}/app/images`)).toHaveLength(2);
});

test.each([
  ['the built-in bundle', () => fakeShell.reset()],
  ['a phone that names no bundle', () => Object.assign(fakeShell, { nextBundle: '' })],
  ['a bundle that brings its images', () => Object.assign(Shell, { hasImagesInBundles: true })],
  ['Android', () => fakeDevice.reset()],
])('%s has its images already', async (_, change) => {
  change();
  await fixLocalImageAsset();
  // The early returns come before any folder is made, so not even `bundles` exists.
  expect(readdirSync(FileSystem.documentsFolder)).toEqual([]);
});
