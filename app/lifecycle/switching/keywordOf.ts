// Extracts the church's keyword from a link: the last segment of its path.
import { decodeText, splitLink, targetOf } from '@/app/navigation/linkForms';

/** Undefined for a link into the app; empty when the link names nothing. */
export function keywordOf(link: string): string | undefined {
  const { path } = splitLink(link);
  return targetOf(path) ? undefined : decodeText(path.replace(/\/$/, '').split('/').at(-1) ?? '');
}
