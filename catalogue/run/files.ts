// Paths of the screenshots that the catalogue run writes.
import { join } from 'node:path';
import type { StoryContext } from '@/catalogue/engine/session';

export const fileName = (text: string) => text.replace(/[/\\|:*?"<>]/g, '-');

/** The light phone beside the dark one. */
export const pictureFile = (folder: string, look: string, { title, story }: StoryContext) =>
  join(folder, look, fileName(`${title} · ${story}.png`));
