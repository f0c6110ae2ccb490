// The file extensions of the media types that a download can have.

const typesByExtension = {
  '3g2': ['audio/3gpp2', 'video/3gpp2'],
  '3gp': ['audio/3gpp', 'video/3gpp'],
  aiff: ['audio/aiff', 'audio/x-aiff'],
  amr: ['audio/amr'],
  m4a: ['audio/aac', 'audio/x-m4a'],
  m4b: ['audio/x-m4b'],
  m4p: ['audio/x-m4p'],
  m4v: ['video/m4v'],
  mov: ['video/quicktime', 'video/mpeg2'],
  mp3: ['audio/mp3', 'audio/mpeg3', 'audio/x-mp3', 'audio/x-mpeg3', 'audio/mpeg', 'audio/x-mpeg'],
  mp4: ['audio/mp4', 'audio/x-mp4', 'video/mp4', 'video/x-mp4', 'video/mpeg'],
  wav: ['audio/wav', 'audio/x-wav'],
};

/** Matches the whole Content-Type exactly, so one with parameters has no extension. */
export const mapExtension = (contentType: string): string | undefined =>
  Object.entries(typesByExtension).find(([, types]) => types.includes(contentType))?.[0];
