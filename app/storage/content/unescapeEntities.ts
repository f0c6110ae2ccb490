// Names and titles imported from feeds carry HTML entities.
import { featureFlags } from '@/app/core/config/flags';

const characters = { lt: '<', gt: '>', quot: '"', '#39': "'", amp: '&' };

const isOn = () => featureFlags.UNESCAPE_HTML_ENTITIES_IN_CARD_PROPERTIES();

/** Leaves the text as it is stored while the flag is off. */
export function unescapeEntities(text: string): string {
  if (!isOn()) return text;
  return text.replace(/&(lt|gt|quot|#39|amp);/g, (_, name: keyof typeof characters) => characters[name]);
}

/** The same as an SQL expression. "&amp;" is replaced last, so that "&amp;lt;" becomes "&lt;". */
export const unescapedColumn = (column: string) =>
  Object.entries(isOn() ? characters : {}).reduce(
    (text, [name, character]) => `replace(${text}, '&${name};', '${character.replace("'", "''")}')`,
    column,
  );
