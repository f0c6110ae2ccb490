// The URL of Vimeo's player page for one video.
import { videoHosts } from '@/app/navigation/videoHosts';

export const vimeoPlayerUrl = (videoId: string, params?: string) =>
  `https://${videoHosts.vimeoPlayer}/video/${encodeURIComponent(videoId)}${params ? `?${params}` : ''}`;
