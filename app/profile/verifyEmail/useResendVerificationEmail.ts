import { useEffect, useRef, useState } from 'react';
import { useAppDispatch } from '@/app/core/store/hooks';
import { resendVerificationEmail } from '@/app/profile/profile';
import { useStableCallback } from '@/lib/hooks/useStableCallback';

type Status = 'idle' | 'loading' | 'success' | 'error';

/** Resends the verification email, one request at a time. `onSuccess` isn't called after an unmount. */
export function useResendVerificationEmail(onSuccess?: () => void) {
  const dispatch = useAppDispatch();
  const [status, setStatus] = useState<Status>('idle');
  const request = useRef<Promise<void>>(null);
  const reportSuccess = useStableCallback(() => onSuccess?.());

  useEffect(() => {
    if (status === 'success') reportSuccess();
  }, [status, reportSuccess]);

  const execute = () => {
    if (request.current) return;
    setStatus('loading');
    const finish = (outcome: Status) => () => {
      request.current = null;
      setStatus(outcome);
    };
    // The error saga shows and reports a failure.
    request.current = dispatch(resendVerificationEmail()).then(finish('success'), finish('error'));
  };

  return { execute, loading: status === 'loading', status };
}
