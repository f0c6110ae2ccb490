// Builds a fill-in-the-blank page from the church's HTML and the user's stored answers.
import { stripDuplicateSpaceCharacters } from '@/app/content/shortText';
import { Colors } from '@/app/design/tokens/colors';
import type { Texts } from '@/app/storage/userData/savedTexts';
import { DeviceUtil } from '@/platform/device';
import { blankifyPageScript } from './blankifyPageScript';
import { isLegacyPage, type PageLook, pageDocument } from './pageDocument';

/** The script element that inlines the packaged jQuery. */
export async function getJQuerySource(): Promise<string> {
  const { jquerySource } = await import('./jquerySource');
  return `<script>${jquerySource}</script>`;
}

const forcedTags = ['p', 'h1', 'h2', 'h3', 'ol', 'li'];

function blankCss({ isDark, text }: PageLook): string {
  const [background, color] =
    isDark && !isLegacyPage
      ? [Colors.GREY_DARK_200, Colors.GREY_LIGHT_200]
      : [Colors.GREY_LIGHT_300, Colors.GREY_DARK_200];
  return `
.blankify, .blankify-input { padding: 0 1ex; border-radius: 4px; background: ${background}; }
.blankify { color: ${color}; white-space: pre-wrap; overflow-wrap: break-word; cursor: pointer; }
/* Inline, an empty blank's spaces would hang over the end of a line. */
.blankify-empty { display: inline-block; box-sizing: border-box; max-width: 100%; line-height: 1.2; }
/* Hides the answer until the script has replaced it. */
span.blankify:not([role]) { visibility: hidden; }
span.blankify.blankify-activated { visibility: visible; background: none; }
.blankify-input { max-width: calc(100% - 2ex); margin-left: -1ex; border: 0; font-size: 1rem; }
${isLegacyPage ? '' : `.blankify-input { color: ${text}; }`}`;
}

/** With a plain "<", an answer containing `</script>` would end the script. */
const toScriptJson = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c');

interface Page {
  data: string;
  look: PageLook;
  jQuery: string;
  /** By the blank's id. */
  answers: Texts;
}

export function blankifyPage({ data, look, jQuery, answers }: Page): string {
  return pageDocument({
    look,
    forcedTags,
    head: `${jQuery}
<style>${blankCss(look)}</style>
<script>var blanks = ${toScriptJson(answers)};</script>
<script>(${blankifyPageScript})(${DeviceUtil.os === 'android'});</script>`,
    body: `<div id="content">${isLegacyPage ? data : stripDuplicateSpaceCharacters(data)}</div>`,
  });
}
