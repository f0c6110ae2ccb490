// Host names of third-party video services.
export const videoHosts = {
  youTube: 'www.youtube.com',
  youTubeShortLinks: 'youtu.be',
  youTubeImages: 'img.youtube.com',
  vimeo: 'vimeo.com',
  vimeoPlayer: 'player.vimeo.com',
  /** The web player of the live-streaming service. */
  tovik: 'control.tovik.example',
} as const;
