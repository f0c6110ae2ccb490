// Renders a parsed HTML document with native text and views. It knows the few tags of the legal documents.
import { createElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { openDocumentLink } from '@/app/legal/links';
import { Text } from '@/platform/ui/text';
import type { HtmlElement, HtmlNode } from './parseHtml';

/** Text styles by tag. As in a browser, everything inside an element inherits them. */
export type TagStyles = Record<string, TextStyle>;

const blockTags = new Set(['section', 'div', 'h2', 'p', 'ul', 'li']);

const isBlock = (node: HtmlNode): node is HtmlElement => typeof node !== 'string' && blockTags.has(node.tag);

/** Joins the nodes between two blocks into one line of text, without the white space at its ends. */
function groupLines(nodes: HtmlNode[]): (HtmlElement | HtmlNode[])[] {
  const groups: (HtmlElement | HtmlNode[])[] = [];
  for (const node of nodes) {
    const last = groups.at(-1);
    if (isBlock(node)) groups.push(node);
    else if (Array.isArray(last)) last.push(node);
    else if (node !== ' ') groups.push([typeof node === 'string' ? node.replace(/^ /, '') : node]);
  }
  return groups;
}

/** A topic's heading is a `div` that holds nothing but bold text. */
function headingLevelOf({ tag, children }: HtmlElement): number | undefined {
  const [first, ...others] = children;
  if (tag === 'h2') return 2;
  return tag === 'div' && typeof first === 'object' && first.tag === 'b' && !others.length ? 3 : undefined;
}

/** The only inline style that is applied: it makes an empty element a spacer. */
function heightOf({ attributes }: HtmlElement) {
  const height = /(?:^|;)\s*height:\s*(\d+)px/.exec(attributes.style ?? '')?.[1];
  return height ? { height: Number(height) } : undefined;
}

// Children are passed as arguments, since a parsed tree has no keys.
export function HtmlTree({ tree, tagStyles }: { tree: HtmlElement; tagStyles: TagStyles }) {
  const textStyleOf = (tag: string) => [defaultTextStyles[tag], tagStyles[tag]];

  function renderInline(node: HtmlNode, outerStyle?: StyleProp<TextStyle>): ReactNode {
    if (typeof node === 'string') return node;
    if (node.tag === 'br') return '\n';
    if (node.tag === 'wbr') return '\u200B';
    const href = node.tag === 'a' && node.attributes.href;
    const link = href ? ({ role: 'link', onPress: () => openDocumentLink(href) } as const) : undefined;
    return createElement(
      Text,
      { style: [outerStyle, textStyleOf(node.tag)], ...link },
      ...node.children.map(child => renderInline(child)),
    );
  }

  function renderBlock(element: HtmlElement, inherited: StyleProp<TextStyle>, isInList = false): ReactNode {
    const { tag } = element;
    const style = [inherited, textStyleOf(tag)];
    const level = headingLevelOf(element);
    const heading = level ? ({ role: 'heading', 'aria-level': level } as const) : undefined;
    const children = groupLines(element.children).map(group => {
      if (!Array.isArray(group)) return renderBlock(group, style, isInList || tag === 'ul');
      const [first, ...others] = group;
      // Inside a text, a link that is alone on its line would lose its touch area.
      if (typeof first === 'object' && first.tag === 'a' && !others.length) {
        return renderInline(first, [style, styles.loneLink]);
      }
      return createElement(Text, { style, ...heading }, ...group.map(node => renderInline(node)));
    });
    if (tag === 'li') {
      return (
        <View role="listitem" style={styles.item}>
          <Text aria-hidden style={style}>
            •
          </Text>
          {createElement(View, { style: styles.itemContent }, ...children)}
        </View>
      );
    }
    const isSpaced = !isInList && (tag === 'p' || tag === 'ul');
    const boxStyle = [isSpaced && styles.spaced, heading && styles.heading, heightOf(element)];
    return createElement(View, { style: boxStyle, role: tag === 'ul' ? 'list' : undefined }, ...children);
  }

  return renderBlock(tree, styles.text);
}

const bold = getFontStyleForWeight(Fonts.weight.bold);
const italic: TextStyle = { fontStyle: 'italic' };

const defaultTextStyles: Partial<TagStyles> = {
  h2: { ...bold, fontSize: Fonts.size.larger, lineHeight: 30 },
  b: bold,
  strong: bold,
  i: italic,
  em: italic,
};

const styles = StyleSheet.create({
  text: { fontSize: Fonts.size.normal, lineHeight: 24 },
  loneLink: { alignSelf: 'flex-start', marginVertical: -10, paddingVertical: 10 },
  spaced: { marginBottom: 16 },
  heading: { marginTop: 12, marginBottom: 12 },
  item: { flexDirection: 'row', gap: 8, marginTop: 4, paddingLeft: 6 },
  itemContent: { flex: 1 },
});
