// Web implementation of media controls: the buttons are in the simulator's panel.
import { phone } from '@/platform/simulated/phone';
import { createMediaControls } from './createMediaControls';
import type { MediaEvent } from './types';

export const mediaControls = createMediaControls();

phone.listen('mediaControls', (event, position) =>
  mediaControls.press(event as MediaEvent, position as number | undefined),
);
