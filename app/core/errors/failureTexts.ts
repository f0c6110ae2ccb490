// Default title and message for a failure that has no text of its own.

const offline = {
  header: 'No internet connection',
  message: 'Please check your connection and try again.',
};

const online = {
  header: 'Unexpected error',
  message: 'Something went wrong. Please try again later.',
};

/** By the present network status; while nothing is known of it, the phone counts as offline. */
export const getFailureTexts = (networkStatus: boolean | null | undefined) =>
  networkStatus ? online : offline;
