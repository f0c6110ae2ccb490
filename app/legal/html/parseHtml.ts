// Parses an HTML fragment into the small tree that `HtmlTree` renders.
import { Parser } from 'htmlparser2';

export interface HtmlElement {
  tag: string;
  attributes: Record<string, string>;
  children: HtmlNode[];
}

export type HtmlNode = HtmlElement | string;

export function parseHtml(source: string): HtmlElement {
  const root: HtmlElement = { tag: 'div', attributes: {}, children: [] };
  const open = [root];
  new Parser({
    onopentag(tag, attributes) {
      const element = { tag, attributes, children: [] };
      open.at(-1)!.children.push(element);
      open.push(element);
    },
    onclosetag: () => void open.pop(),
    // Not \s, which would also collapse non-breaking spaces.
    ontext: text => void open.at(-1)!.children.push(text.replace(/[ \t\r\n]+/g, ' ')),
  }).end(source);
  return root;
}
