// The publisher's YouTube API key, from the build's settings. The embedded player works without one.
export const youtubeApikey = process.env.EXPO_PUBLIC_YOUTUBE_API_KEY;
