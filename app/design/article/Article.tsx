// Renders long texts from structured data instead of markup: legal documents and help pages.
import { createElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { ArticleBulletPoint } from './ArticleBulletPoint';
import { ArticleLine } from './ArticleLine';
import { ArticleParagraph } from './ArticleParagraph';
import { ArticleText } from './ArticleText';
import type { ArticleBlock } from './articleBlock';
import { LinkText } from './LinkText';

interface Props {
  data?: ArticleBlock[];
  /** Short blocks run on, on one line. */
  inline?: boolean;
  /** Handed to every link. */
  navigation?: unknown;
}

export const Article = ({ data = [], inline, navigation }: Props) =>
  createElement(
    View,
    { style: inline && styles.inline },
    ...data.map(block => renderBlock(block, navigation)),
  );

function renderBlock(block: ArticleBlock, navigation: unknown) {
  switch (block.type) {
    case 'title':
    case 'subtitle':
    case 'header':
    case 'text':
      return block.text ? <ArticleText type={block.type} text={block.text} /> : null;
    case 'paragraph':
      return <ArticleParagraph {...block} navigation={navigation} />;
    case 'bulletpoint':
      return <ArticleBulletPoint {...block} navigation={navigation} />;
    case 'link':
      return <LinkText {...block} navigation={navigation} />;
    case 'line':
      return <ArticleLine color={block.color} />;
    default:
      return null;
  }
}

const styles = StyleSheet.create({ inline: { flexDirection: 'row', flexWrap: 'wrap' } });
