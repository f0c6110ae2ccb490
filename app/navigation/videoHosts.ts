// Host names and APIs of third-party video services.
export const videoHosts = {
  youTube: 'www.youtube.com',
  youTubeShortLinks: 'youtu.be',
  youTubeImages: 'img.youtube.com',
  vimeo: 'vimeo.com',
  vimeoPlayer: 'player.vimeo.com',
  /** The web player of the live-streaming service. */
  tovik: 'control.tovik.example',
} as const;

/** The API bases of the live-streaming service. */
export const tovikApi = {
  webEvents: 'https://webevents.tovik.example',
  mediaMetadata: 'https://media-metadata.tovik.example',
} as const;
