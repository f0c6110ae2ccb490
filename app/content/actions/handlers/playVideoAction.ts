// Plays the property's video: in another app, in a web page, or in the app's player.
import type { ActionRecord } from '@/app/content/actions/actionRecord';
import { silenceOthers } from '@/app/media/silenceOthers';
import { openLink, websiteHelper } from '@/app/navigation/webLinks';
import { readText } from '@/app/storage/content/readJson';
import { alert } from '@/platform/alert';
import { DeviceUtil } from '@/platform/device';

export async function playVideoAction(record?: ActionRecord) {
  const url = readText(record?.url);
  if (!record || !url?.trim()) return alert('Unable to play video', '');

  const { uuid, header, data, id, is_embed, open, dispatch } = record;
  dispatch(silenceOthers('otherVideo'));
  const isYouTube = url.includes('youtu');
  if (DeviceUtil.os === 'android' && (isYouTube || url.includes('vimeo'))) {
    return openLink(isYouTube && readText(id) ? `vnd.youtube:${id}` : websiteHelper.formatUrl(url));
  }
  if (isYouTube && !is_embed) return openLink(url);

  const name = (readText(data)?.trim() && header) || 'Video';
  open({ type: is_embed ? 'web_view' : 'video_playback', name, uuid, url });
}
