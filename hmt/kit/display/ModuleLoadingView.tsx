import { Color } from '@/hmt/core/host/colors';
import { Box } from '@/hmt/kit/primitives/Box';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';

/** In place of a whole screen whose record isn't in the store yet. */
export const ModuleLoadingView = () => (
  <Box backgroundColor={Color.background} center flex>
    <LoadingIndicator size="large" />
  </Box>
);
