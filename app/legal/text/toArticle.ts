// Turns a document's wording into the blocks that `Article` renders, in the theme's colors.
import type { ArticleBlock, ArticleRun } from '@/app/design/article/articleBlock';
import type { Theme } from '@/app/design/theme/theme';
import { Colors } from '@/app/design/tokens/colors';
import { openDocumentLink } from '@/app/legal/links';
import type { Block, Run, Section } from '@/app/legal/wording/blocks';

/**
 * Converts in two steps. The heading helpers flatten a section into blocks without colors, so an
 * outline can be built once; `toArticle` then maps each block to one article block, adding the
 * theme's colors and the press handlers of links.
 */
export const underTitle = ({ heading, blocks }: Section): Block[] => [
  { type: 'title', text: heading },
  ...blocks,
];

export const underHeader = ({ heading, blocks }: Section): Block[] => [
  { type: 'header', text: heading },
  ...blocks,
];

export function toArticle(blocks: Block[], { themeColors, isDarkMode }: Theme): ArticleBlock[] {
  const linkColor = themeColors.text.link;
  const ruleColor = isDarkMode ? Colors.BLUE_GREY_DARK_255 : Colors.GREY_LIGHT_300;

  function toArticleRun(run: Run): ArticleRun {
    if (typeof run === 'string') return { type: 'text', text: run };
    // Only links have a `url`. Marked text keeps its `bold` and `italic` flags through the spread.
    if (!('url' in run)) return { type: 'text', ...run };
    return { type: 'link', text: run.text, color: linkColor, onPress: () => openDocumentLink(run.url) };
  }

  return blocks.map(block => {
    if (block.type === 'line') return { type: 'line', color: ruleColor };
    if (!('content' in block)) return block;
    const { type, content } = block;
    // A list of runs goes under `contents`, a single piece under `text`: `p('Hi')` becomes `{
    // type: 'paragraph', text: 'Hi' }`, and `p(i('Hi'))` also gets `italic: true`.
    if (Array.isArray(content)) return { type, contents: content.map(toArticleRun) };
    return typeof content === 'string' ? { type, text: content } : { type, ...content };
  });
}
