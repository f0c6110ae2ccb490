// Titles imported from feeds carry HTML entities. Separate from htmlText.ts, so that Home needs no HTML parser.
import { featureFlags } from '@/app/core/config/flags';

const characters: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', '#39': "'" };

/** Leaves the text as it is stored while the flag is off. */
export function unescapeEntities(text: string | null | undefined): string {
  if (!featureFlags.UNESCAPE_HTML_ENTITIES_IN_CARD_PROPERTIES()) return text ?? '';
  return (text ?? '').replace(/&(amp|lt|gt|quot|#39);/g, (_, name: string) => characters[name]!);
}
