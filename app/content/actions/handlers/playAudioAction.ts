// Plays the property's audio in the app's player.
import type { ActionRecord } from '@/app/content/actions/actionRecord';
import { featureFlags } from '@/app/core/config/flags';
import { playAudio } from '@/app/media/audio/audioPlayer';
import { readText } from '@/app/storage/content/readJson';

export function playAudioAction({ item, uuid, url, dispatch }: ActionRecord) {
  // A message's action has no item.
  const owner = item || uuid;
  dispatch(
    featureFlags.AUDIO_LIST_PLAY()
      ? playAudio(owner, readText(url), 'Item', uuid)
      : playAudio(owner, readText(url), 'Item'),
  );
}
