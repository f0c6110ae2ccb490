import { createMediaControls } from './createMediaControls';

export const mediaControls = createMediaControls();
