// Turns a document's wording into HTML.
import type { Block, Paragraph, Run, Section } from '@/app/legal/wording/blocks';

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '"': '&quot;' };
const escapeHtml = (text: string) => text.replace(/[&<"]/g, character => entities[character]!);

function runHtml(run: Run): string {
  if (typeof run === 'string') return escapeHtml(run);
  const text = escapeHtml(run.text);
  if ('url' in run) return `<a href="${escapeHtml(run.url)}">${text}</a>`;
  const italic = run.italic ? `<i>${text}</i>` : text;
  return run.bold ? `<b>${italic}</b>` : italic;
}

export const inlineHtml = ({ content }: Paragraph) => [content].flat().map(runHtml).join(' ');

/** A heading among the blocks becomes a bold lead-in of the paragraph after it. */
export function blocksHtml(blocks: Block[]): string {
  return blocks
    .map((block, index) => {
      if (!('content' in block)) return '';
      const [previous, next] = [blocks[index - 1], blocks[index + 1]];
      if (block.type === 'paragraph') {
        const leadIn = previous && 'text' in previous ? `<b>${escapeHtml(previous.text)}</b><br>` : '';
        return `<p>${leadIn}${inlineHtml(block)}</p>`;
      }
      const open = previous?.type === 'bulletpoint' ? '' : '<ul>';
      const close = next?.type === 'bulletpoint' ? '' : '</ul>';
      return `${open}<li>${inlineHtml(block)}</li>${close}`;
    })
    .join('');
}

/** A section as a part of a larger topic. */
export const asSubsection = ({ heading, blocks }: Section): Block[] => [
  { type: 'subtitle', text: heading },
  ...blocks,
];

/** A bold heading in capitals, and what lies under it. */
export const topicHtml = (id: string | null, { heading, blocks }: Section, ...more: Block[]) =>
  `<div${id ? ` id="${id}"` : ''}><b>${escapeHtml(heading.toUpperCase())}</b></div>${blocksHtml([...blocks, ...more])}`;
