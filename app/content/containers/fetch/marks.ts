// Adds media details to list rows: a video's thumbnail, and whether the item has audio.
import { ItemType } from '@/app/media/kinds';
import { getVideoThumbUrl } from '@/app/media/mediaLinks';
import { ItemPropertiesDao, type Media } from '@/app/storage/content/ItemPropertiesDao';
import type { ContainerChild } from '@/app/storage/content/rows';

export interface MarkedChild extends ContainerChild {
  videoThumbUrl?: string | null;
  isAudio?: true;
}

/** One read for all rows. What can't be found out only leaves its row unmarked. */
export async function withMarks(rows: ContainerChild[]): Promise<MarkedChild[]> {
  const items = rows.filter(({ type }) => type === 'item').map(({ uuid }) => uuid);
  if (items.length === 0) return rows;
  const media = new Map<string, Media[]>();
  for (const property of (await new ItemPropertiesDao().getMedia(items)) ?? []) {
    media.set(property.item, [...(media.get(property.item) ?? []), property]);
  }
  return Promise.all(
    rows.map(async row => {
      const ofItem = media.get(row.uuid);
      return ofItem ? { ...row, ...(await marksOf(ofItem)) } : row;
    }),
  );
}

async function marksOf(media: Media[]): Promise<Partial<MarkedChild>> {
  const videoThumbUrl = await getVideoThumbUrl(media);
  return {
    ...(videoThumbUrl && { videoThumbUrl }),
    ...(media.some(({ type }) => type === ItemType.AUDIO) && { isAudio: true }),
  };
}
