/** Toast shown when an audio download has finished. The caller adds the action that opens My List. */
export const AudioDownloadToast = {
  message: 'View your downloads',
  actionText: 'Go to My List',
  svgIconName: 'Downloaded',
} as const;
