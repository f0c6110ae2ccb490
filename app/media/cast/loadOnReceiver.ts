// Sends an item's audio to the cast receiver.
import { cast } from '@/platform/cast';

export interface CastAudio {
  itemUuid: string;
  propertyUuid?: string | null;
  /** The remote URL, since a receiver can't read the phone's files. */
  url: string;
  title: string;
  subtitle?: string | null;
  artwork?: string | null;
  /** Both in seconds. */
  duration?: number | null;
  position?: number;
}

const loadPlaceholder = async () => (await import('./GoogleCastPlaceholderImage')).GoogleCastPlaceholderImage;

export async function loadOnReceiver(audio: CastAudio): Promise<void> {
  await cast.loadMedia({
    mediaUrl: audio.url,
    imageUrl: audio.artwork || (await loadPlaceholder()),
    title: audio.title,
    subtitle: audio.subtitle ?? undefined,
    contentType: 'audio/mp3',
    streamDuration: audio.duration ?? undefined,
    startPosition: audio.position,
    customData: { itemUuid: audio.itemUuid, propertyUuid: audio.propertyUuid ?? null },
  });
}
