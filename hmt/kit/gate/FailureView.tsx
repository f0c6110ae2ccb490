import { Color } from '@/hmt/core/host/colors';
import { TextButton } from '@/hmt/kit/press/TextButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';

interface Props {
  /** Without it there is no button. */
  onRetry?: () => void;
}

/** The error state of something that couldn't be loaded. */
export const FailureView = ({ onRetry }: Props) => (
  <Box accessibilityRole="alert" center padding="lg">
    <KitText align="center" color={Color.secondaryText} type="text8">
      Api request failure
    </KitText>
    {onRetry && <TextButton onPress={onRetry} secondary text="retry" />}
  </Box>
);
