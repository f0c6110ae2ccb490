// On the phone the controls belong to the player of recordings: until it plays, nobody can press one.
import { createMediaControls } from './createMediaControls';

export const mediaControls = createMediaControls();
