// Starts a FaceTime call, which only iOS can.
import type { ActionRecord } from '@/app/content/actions/actionRecord';
import { readPrintable } from '@/app/storage/content/readJson';
import { alert } from '@/platform/alert';
import { DeviceUtil } from '@/platform/device';
import { links } from '@/platform/links';

const prefix = 'facetime://';

export async function facetimeAction({ data }: ActionRecord) {
  const handle = readPrintable(data);
  if (!handle) return;
  const url = handle.startsWith(prefix) ? handle : prefix + handle;
  try {
    if (DeviceUtil.os === 'ios' && (await links.canOpen(url))) await links.open(url);
    else alert('Alert', 'This app is not supported!');
  } catch (error) {
    console.warn("FaceTime couldn't be opened", error);
  }
}
