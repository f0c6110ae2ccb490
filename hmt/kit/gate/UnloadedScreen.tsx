// What a screen shows until its record is loaded: a header to leave by, and a spinner or the failure.
import type { ApiStatus } from '@/hmt/core/entities/status';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { Box } from '@/hmt/kit/primitives/Box';
import { ApiStatusGate } from './ApiStatusGate';

interface Props {
  /** The status of the record's request. */
  status: ApiStatus;
  onRetry?: () => void;
  title?: string;
}

export const UnloadedScreen = ({ status, onRetry, title }: Props) => (
  <>
    <ScreenHeader title={title} />
    <Box center flex>
      <ApiStatusGate onRetry={onRetry} status={status}>
        {null}
      </ApiStatusGate>
    </Box>
  </>
);
