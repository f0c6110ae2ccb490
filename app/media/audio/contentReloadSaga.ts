// After the church's content was rebuilt, the current audio plays on, unless its item is still there without audio.
// That of a message was never in the content, and a downloaded talk may have left it.
import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import type { MediaContent } from '@/app/media/mediaContent';
import { isItemAudio } from '@/app/media/properties';
import { ItemDao } from '@/app/storage/content/ItemDao';
import { ItemPropertiesDao } from '@/app/storage/content/ItemPropertiesDao';
import { readOrThrow } from '@/app/storage/content/readOrThrow';
import { abandonPlayback } from './audioControlSagas';
import { audioPlayerReInit, getCurrentAudio, getCurrentUuid } from './audioPlayer';

export function* contentReloadSaga({ getCardByUuid }: MediaContent): SagaGenerator<void> {
  const current = yield* select(getCurrentAudio);
  if (!current) {
    yield* put(audioPlayerReInit());
    return;
  }

  const { itemUuid, propertyUuid } = current;
  const properties = readOrThrow(yield* call(() => new ItemPropertiesDao().getProperties(itemUuid)));
  const isInContent = readOrThrow(yield* call(() => new ItemDao().getItem(itemUuid))).length > 0;
  // Audio that was started meanwhile comes from the new content.
  if ((yield* select(getCurrentUuid)) !== itemUuid) return;

  if (!isInContent || isItemAudio(properties) || (yield* select(getCardByUuid, itemUuid))?.audioUrl) {
    yield* put(audioPlayerReInit(itemUuid, propertyUuid));
  } else {
    yield* put(audioPlayerReInit());
    yield* call(abandonPlayback);
  }
}
