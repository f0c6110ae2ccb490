// Addresses on the web as churches write them: which can be opened, and whose they are.
import { alert } from '../../platform/alert';
import { videoHosts } from '../media/videoHosts';
import { featureFlags } from '../shell/flags';

export function validateUrl(text: string): boolean {
  try {
    return ['http:', 'https:'].includes(new URL(text).protocol);
  } catch {
    return false;
  }
}

export const websiteHelper = {
  /** Without blanks, and with a scheme. */
  formatUrl(url?: string | null): string {
    const address = (url ?? '').replace(/\s/g, '');
    return !address || address.startsWith('http') ? address : `http://${address}`;
  },
  failure: () =>
    alert('Cannot Open Website', 'This website cannot be opened because the URL is malformed', [
      { text: 'OK' },
    ]),
};

const includes = (text: string | null | undefined, ...parts: string[]) =>
  parts.some(part => text?.toLowerCase().includes(part));

export const isYouTubeUrl = (url?: string | null) =>
  featureFlags.YOUTUBE_MITIGATIONS() && includes(url, 'youtube', videoHosts.youTubeShortLinks);

export const isYouTubeText = (text?: string | null) =>
  featureFlags.YOUTUBE_MITIGATIONS() && includes(text, 'youtube');

export const isYouTubeIcon = (icon?: string | null) =>
  featureFlags.YOUTUBE_MITIGATIONS() && icon === 'custom-youtube';

export const isTovikUrl = (url?: string | null) =>
  featureFlags.TOVIK_DRAGGABLE() && includes(url, `${videoHosts.tovik}/webplayer`);

export const isTovikIcon = (icon?: string | null) =>
  featureFlags.TOVIK_DRAGGABLE() && icon === 'custom-tovik';
