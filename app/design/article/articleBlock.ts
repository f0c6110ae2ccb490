import type { StyleProp, TextStyle } from 'react-native';

interface TextRun {
  text?: string;
  bold?: boolean;
  italic?: boolean;
  center?: boolean;
}

interface LinkRun {
  text?: string;
  color?: string;
  /** Is given the article's navigation. */
  onPress?(navigation: unknown): void;
  isLinkDisabled?: boolean;
  textStyle?: StyleProp<TextStyle>;
}

/** A piece of a paragraph. */
export type ArticleRun = ({ type: 'text' } & TextRun) | ({ type: 'link' } & LinkRun);

export interface ParagraphBlock extends TextRun {
  type: 'paragraph' | 'bulletpoint';
  /** Go before `text`. */
  contents?: ArticleRun[];
}

/** One block of a long text that the app holds as data. */
export type ArticleBlock =
  | ({ type: 'title' | 'subtitle' | 'header' | 'text' } & TextRun)
  | ParagraphBlock
  | ({ type: 'link' } & LinkRun)
  | { type: 'line'; color?: string };
