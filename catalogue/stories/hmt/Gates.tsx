/*
 * Lays out the loading and failure views side by side, from a status gate with and without a retry
 * to the two kinds of spinner. Everything is fixed, so no story state or answers are needed.
 */
import { action } from '@/catalogue/engine/action';
import { ApiStatusGate } from '@/hmt/kit/gate/ApiStatusGate';
import { FailureView } from '@/hmt/kit/gate/FailureView';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';
import { moduleStories } from './moduleStories';
import { Variants } from './Variants';

const retry = action('Retry');

/**
 * The gates get null as their content, so whatever appears comes from the gate itself. The overlay
 * spinner has a text beside it in a bordered box, which gives it something to lie over.
 */
const States = () => (
  <Variants
    variants={{
      Loading: <ApiStatusGate status="LOADING">{null}</ApiStatusGate>,
      Failed: (
        <ApiStatusGate onRetry={retry} status="FAILURE">
          {null}
        </ApiStatusGate>
      ),
      'Failed, and nothing to retry with': <FailureView />,
      'Inline spinner': (
        <Box alignItems="flex-start">
          <LoadingIndicator variant="inline" />
        </Box>
      ),
      'Overlay spinner': (
        <Box border padding>
          <KitText>12 people</KitText>
          <LoadingIndicator variant="overlay" />
        </Box>
      ),
    }}
  />
);

export const gateStories = moduleStories('Church management|Loading and failure', { States });
