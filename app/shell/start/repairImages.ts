// Fixes image paths on iOS, where a downloaded bundle looks for its images beside itself but comes without
// them.
import { DeviceUtil } from '@/platform/device';
import { FileSystem } from '@/platform/files';
import { Shell } from '@/platform/shell';

/** Copies the images that came with the app to the bundle that runs next. */
export async function fixLocalImageAsset(): Promise<void> {
  if (DeviceUtil.os !== 'ios' || Shell.hasImagesInBundles) return;
  const bundle = await Shell.currentBundleAsync();
  const isBuiltIn = !bundle || bundle === Shell.shellVersion;
  if (isBuiltIn) return;

  const assets = `${FileSystem.documentsFolder}/bundles/${bundle}/assets`;
  const images = `${assets}/app/images`;
  if (await FileSystem.exists(images)) return;

  const shipped = `${FileSystem.packageFolder}/assets/app/images`;
  // The folder gets its name when it is complete: an interrupted copy is made anew.
  const unfinished = `${images}.part`;
  await FileSystem.remove(assets);
  await FileSystem.makeFolder(unfinished);
  const names = await FileSystem.list(shipped);
  await Promise.all(names.map(name => FileSystem.copy(`${shipped}/${name}`, `${unfinished}/${name}`)));
  await FileSystem.move(unfinished, images);
}
