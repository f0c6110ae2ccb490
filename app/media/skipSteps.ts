// The audio player's skip intervals in seconds, also used by the lock-screen controls.
export const SKIP_FORWARD_SECONDS = 30;
export const SKIP_BACKWARD_SECONDS = 10;
