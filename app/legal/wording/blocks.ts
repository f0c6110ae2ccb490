// The notation that the documents are written in. `text/toArticle.ts` and `html/toHtml.ts` turn it into either form.

interface Marks {
  bold?: boolean;
  italic?: boolean;
}

export type MarkedText = { text: string } & Marks;

export interface Link {
  text: string;
  url: string;
}

/** Neighboring runs are shown with a space between them. */
export type Run = string | MarkedText | Link;

export interface Heading {
  type: 'title' | 'header' | 'subtitle';
  text: string;
}

export interface Paragraph {
  type: 'paragraph' | 'bulletpoint';
  content: string | MarkedText | Run[];
}

export type Block = Heading | Paragraph | { type: 'line' };

/** Each form decides for itself what kind of heading a section gets. */
export interface Section {
  heading: string;
  blocks: Block[];
}

export const section = (heading: string, ...blocks: Block[]): Section => ({ heading, blocks });

export const p = (content: Paragraph['content']): Paragraph => ({ type: 'paragraph', content });
export const li = (content: Paragraph['content']): Paragraph => ({ type: 'bulletpoint', content });
export const subtitle = (text: string): Heading => ({ type: 'subtitle', text });
export const line: Block = { type: 'line' };

export const b = (text: string): MarkedText => ({ text, bold: true });
export const i = (text: string): MarkedText => ({ text, italic: true });
export const bi = (text: string): MarkedText => ({ text, bold: true, italic: true });
export const link = (text: string, url: string): Link => ({ text, url });

/** A link that shows its own address. */
export const address = (url: string) => link(url.replace(/^(mailto:|https:\/\/)/, ''), url);

/** A visible gap for what only the app's operator can decide or attest. */
export const blank = (task: string) => `[Operator: ${task}]`;

const sampleNotice =
  'Sample text. No lawyer has reviewed it, it is not legal advice, and it binds nobody. Whoever publishes this app must replace it.';

/** How both long documents begin. */
export const preamble = (summary: string, archiveUrl: string): Block[] => [
  p(i(`${sampleNotice} ${summary}`)),
  p([
    `Last updated ${blank('give the date')} – to read the earlier version,`,
    link('click here', archiveUrl),
  ]),
];
