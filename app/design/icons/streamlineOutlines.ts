// Most outlines of the app, more than a megabyte: only `outlines.ts` loads this file, when an icon needs it.
import filled from './tables/streamline-filled.json';
import outline from './tables/streamline-outline.json';

export const streamlineOutlines: Record<
  'streamline-outline' | 'streamline-filled',
  Record<string, string>
> = {
  'streamline-outline': outline,
  'streamline-filled': filled,
};
