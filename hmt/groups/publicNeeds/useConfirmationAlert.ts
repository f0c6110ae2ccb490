import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { showConfirmationAlert } from '@/platform/alert/dialogs';

/** Returns a callback that asks first, and waits for whatever follows from the answer. */
export const useConfirmationAlert = (
  texts: Parameters<typeof showConfirmationAlert>[0],
  onConfirm: () => unknown,
  onCancel?: () => unknown,
): (() => Promise<void>) =>
  useStableCallback(async () => {
    if (await showConfirmationAlert(texts)) await onConfirm();
    else await onCancel?.();
  });
