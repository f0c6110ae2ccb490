// Opens another app, or its web page when that app isn't installed.
import type { ActionRecord } from '@/app/content/actions/actionRecord';
import { openLink } from '@/app/navigation/webLinks';
import { readText } from '@/app/storage/content/readJson';
import { DeviceUtil } from '@/platform/device';
import { links } from '@/platform/links';

export async function appLinkAction(record: ActionRecord) {
  const appUrl = readText(record[`${DeviceUtil.os}_app_url`]);
  const fallBack = () => openLink(appUrl, readText(record[`${DeviceUtil.os}_default_url`]));
  await (appUrl ? links.openApp(appUrl).catch(fallBack) : fallBack());
}
