// Validates and classifies the web URLs that churches enter, and opens them in another app.

import { featureFlags } from '@/app/core/config/flags';
import { alert } from '@/platform/alert';
import { sendManualRaygun } from '@/platform/crash/sendManualRaygun';
import { DeviceUtil } from '@/platform/device';
import { links } from '@/platform/links';
import { videoHosts } from './videoHosts';

export function validateUrl(text: string): boolean {
  try {
    return ['http:', 'https:'].includes(new URL(text).protocol);
  } catch {
    return false;
  }
}

const tellThatItFailed = () => alert('Alert', 'Cannot Open Link', [{ text: 'OK' }]);

/** Newer phones answer this wrongly for the web, where there always is an app for it. */
const isWebOpenForSure = DeviceUtil.os === 'ios' ? DeviceUtil.osVersion >= 14 : DeviceUtil.osVersion >= 30;

async function canOpen(url: string): Promise<boolean> {
  if (isWebOpenForSure && validateUrl(url)) return true;
  return links.canOpen(url).catch(() => false);
}

/** Never rejects: what fails, the user is told and the crash report gets. */
export async function openLink(url?: string | null, defaultUrl?: string | null): Promise<void> {
  if (!url && !defaultUrl) {
    tellThatItFailed();
    return;
  }
  try {
    const opened = url && (await canOpen(url)) ? url : defaultUrl;
    if (!opened) throw new Error('Cannot open link and no default URL');
    await links.open(opened);
  } catch (error) {
    tellThatItFailed();
    sendManualRaygun(error, { customData: { appUrl: url, defaultUrl } });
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
