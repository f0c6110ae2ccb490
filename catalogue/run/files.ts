// Paths of the screenshots that the catalogue run writes.
import { join } from 'node:path';
import type { StoryContext } from '@/catalogue/engine/session';

export const fileName = (text: string) => text.replace(/[/\\|:*?"<>]/g, '-');

export const pictureFile = (folder: string, look: string, { title, story }: StoryContext, scheme: string) =>
  join(folder, look, fileName(`${title} · ${story}, ${scheme}.png`));
