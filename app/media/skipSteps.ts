// Seconds that the audio player skips, also told to the controls on the lock screen.
export const SKIP_FORWARD_SECONDS = 30;
export const SKIP_BACKWARD_SECONDS = 10;
