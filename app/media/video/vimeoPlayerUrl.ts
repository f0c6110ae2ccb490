// The URL of Vimeo's player page for one video.
import { videoHosts } from '@/app/media/videoHosts';

export const vimeoPlayerUrl = (videoId: string, params?: string) =>
  `https://${videoHosts.vimeoPlayer}/video/${encodeURIComponent(videoId)}${params ? `?${params}` : ''}`;
