import { useState } from 'react';
import { useOnReconnect } from '@/platform/network/useOnReconnect';

/**
 * For a placeholder that takes the picture's place: gives whether the picture has failed, and its `onError`. It is tried
 * again when the network returns.
 */
export function usePictureFailure(uri: string | undefined): [hasFailed: boolean, onError: () => void] {
  const [failedUri, setFailedUri] = useState<string>();
  useOnReconnect(failedUri !== undefined, () => setFailedUri(undefined));
  return [failedUri !== undefined && failedUri === uri, () => setFailedUri(uri)];
}
