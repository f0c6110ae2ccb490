// Shares a local file through the system's share sheet.
import { DeviceUtil } from '@/platform/device';
import { share } from '@/platform/share';
import { ShareDismissed } from '@/platform/share/ShareDismissed';
import type { ShareResult } from '@/platform/share/types';

interface ShareFileOptions {
  path: string;
  name: string;
  mimeType: string;
  onShareToApp?(result: ShareResult): void;
  /** The sheet was dismissed, or it failed. */
  onShareDialogClose?(): void;
}

/** Resolves when the sheet has closed. */
export async function shareFile({
  path,
  name,
  mimeType,
  onShareToApp,
  onShareDialogClose,
}: ShareFileOptions) {
  const url = DeviceUtil.os === 'android' && !path.startsWith('file://') ? `file://${path}` : path;
  await share.shareFile({ url, name, mimeType }).then(onShareToApp, error => {
    if (!(error instanceof ShareDismissed)) console.warn("The file couldn't be shared", error);
    onShareDialogClose?.();
  });
}
