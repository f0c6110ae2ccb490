import { Color } from '@/hmt/core/host/colors';
import { TextButton } from '@/hmt/kit/press/TextButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { LiveRegion } from '@/platform/ui/liveRegion';

interface Props {
  /** Without it there is no button. */
  onRetry?: () => void;
}

const message = 'Api request failure';

/** The error state of something that couldn't be loaded. */
export const FailureView = ({ onRetry }: Props) => (
  <LiveRegion error={message} role="alert">
    <Box center padding="lg">
      <KitText align="center" color={Color.secondaryText} type="text8">
        {message}
      </KitText>
      {onRetry && <TextButton onPress={onRetry} secondary text="retry" />}
    </Box>
  </LiveRegion>
);
