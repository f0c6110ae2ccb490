// Web implementation of the share sheet: it previews what would be shared, and the simulator's panel lists it.
import { showDialog } from '@/platform/alert/showDialog.web';
import './share.css';
import { phone } from '@/platform/simulated/phone';
import { ShareDismissed } from './ShareDismissed';
import type { ShareResult, ShareSheet } from './types';

let isOpen = false;

async function present(preview: string, call: keyof ShareSheet, content: unknown): Promise<ShareResult> {
  // A double press must not leave a second sheet behind the first.
  if (isOpen) throw new ShareDismissed();
  isOpen = true;
  const isConfirmed = await new Promise<boolean>(resolve =>
    showDialog(
      'Share',
      preview,
      [
        { text: 'Cancel', style: 'cancel', onPress: () => resolve(false) },
        { text: 'Share', onPress: () => resolve(true) },
      ],
      { cancelable: true },
      'share',
    ),
  );
  isOpen = false;
  if (!isConfirmed) throw new ShareDismissed();
  phone.ask('share', call, content);
  return { app: 'Simulator' };
}

export const share: ShareSheet = {
  shareText: message => present(message.trimEnd(), 'shareText', message),
  shareFile: file => present(file.name, 'shareFile', file),
};
