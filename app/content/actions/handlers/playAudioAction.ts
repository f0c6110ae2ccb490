// Plays the property's audio in the app's player.
import type { ActionRecord } from '@/app/content/actions/actionRecord';
import { featureFlags } from '@/app/core/config/flags';
import { playAudio } from '@/app/media/audio/audioPlayer';
import { readText } from '@/app/storage/content/readJson';

export function playAudioAction({ item, uuid, url, dispatch }: ActionRecord) {
  dispatch(
    featureFlags.AUDIO_LIST_PLAY()
      ? playAudio(item, readText(url), 'Item', uuid)
      : playAudio(item || uuid, readText(url), 'Item'),
  );
}
