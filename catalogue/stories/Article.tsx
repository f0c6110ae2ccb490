// Stories of `Article` and its block components.
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Article } from '@/app/design/article/Article';
import { ArticleBulletPoint } from '@/app/design/article/ArticleBulletPoint';
import { ArticleLine } from '@/app/design/article/ArticleLine';
import { ArticleParagraph } from '@/app/design/article/ArticleParagraph';
import { ArticleText } from '@/app/design/article/ArticleText';
import type { ArticleRun } from '@/app/design/article/articleBlock';
import { Colors } from '@/app/design/tokens/colors';
import { action } from '@/catalogue/engine/action';
import { amendedTerms, openingClause, signInHelp, supportAddress } from '@/catalogue/fixtures/articles';
import { fakeData } from '@/catalogue/mock-graphql/fakeData';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StorySection } from '@/catalogue/support/StorySection';

/**
 * Shared frame of the galleries below. The bottom padding sits on the content container, so it
 * scrolls along after the last section instead of shrinking the visible area.
 */
const Gallery = ({ children }: { children: ReactNode }) => (
  <ScrollView style={styles.gallery} contentContainerStyle={styles.content}>
    {children}
  </ScrollView>
);

export const Articles = () => (
  <Gallery>
    <StorySection inline title="Article Example">
      <Article data={signInHelp} />
    </StorySection>
    <ArticleLine color={Colors.BLACK} />
    <StorySection inline title="Article Example with italic">
      <Article data={amendedTerms} />
    </StorySection>
  </Gallery>
);

export const ArticleLines = () => (
  <Gallery>
    <StorySection inline title="default line">
      <ArticleLine />
    </StorySection>
    <StorySection inline title="Colored lines">
      <ArticleLine color={Colors.RED} />
      <ArticleLine color={CustomColors.TENANT_GREEN} />
      <ArticleLine color={Colors.BLUE} />
    </StorySection>
  </Gallery>
);

/**
 * Destructuring takes the first paragraph, and the default keeps sample a string should the array
 * come back empty. It is drawn once when the module loads, so the sections that use it show the
 * same words and differ in styling alone.
 */
const [sample = ''] = fakeData.paragraphs(1);
/**
 * Without as const the type field would widen to string and lose the literal that tells one kind
 * of run from another.
 */
const run = { type: 'text', text: sample } as const;

/**
 * Shows two ways of feeding a paragraph: a text prop with flags for the whole, or a contents array
 * of runs. Passing run three times gives a single ArticleParagraph with three runs.
 */
export const ArticleParagraphs = () => (
  <Gallery>
    <StorySection inline title="Single paragraph">
      <ArticleParagraph type="paragraph" text={sample} />
    </StorySection>
    <StorySection inline title="Bold paragraph">
      <ArticleParagraph type="paragraph" text={sample} bold />
    </StorySection>
    <StorySection inline title="Italic paragraph">
      <ArticleParagraph type="paragraph" text={sample} italic />
    </StorySection>
    <StorySection inline title="Multiple Paragraph">
      <ArticleParagraph type="paragraph" contents={[run, run, run]} />
    </StorySection>
    <StorySection inline title="Link Paragraph">
      <ArticleParagraph type="paragraph" contents={openingClause} />
    </StorySection>
  </Gallery>
);

/**
 * Each look holds just the flags to switch on, so Default is an empty object and leaves the
 * component's own defaults in force. The titles double as React keys below and have to stay
 * unique.
 */
const looks = [
  { title: 'Default', look: {} },
  { title: 'Bold', look: { bold: true } },
  { title: 'Italic', look: { italic: true } },
  { title: 'Centered', look: { center: true } },
  { title: 'Combined', look: { bold: true, italic: true, center: true } },
];

/**
 * Crosses five looks with three text types, which makes 15 samples. A new entry in looks adds a
 * section with three more.
 */
export const ArticleTexts = () => (
  <Gallery>
    {looks.map(({ title, look }) => (
      <StorySection key={title} inline title={title}>
        <ArticleText type="title" text="This is title" {...look} />
        <ArticleText type="subtitle" text="This is subtitle" {...look} />
        <ArticleText type="text" text="This is text" {...look} />
      </StorySection>
    ))}
  </Gallery>
);

/**
 * Text and link runs mixed in one list, with bold set on the first run alone. The annotation
 * checks each literal against ArticleRun, so as const is not needed here.
 */
const individuals: ArticleRun[] = [
  { type: 'text', text: 'Use by Individuals:', bold: true },
  { type: 'text', text: 'You may use our apps and websites for yourself and your household. See' },
  { type: 'link', text: supportAddress, color: Colors.RED, onPress: action('navigation triggered') },
  {
    type: 'text',
    text: 'for who counts as an individual. Whoever gives in their own name does, also when the gift is split between several funds, and each transfer that reaches the church counts as one payment.',
  },
];

export const ArticleBulletPoints = () => (
  <Gallery>
    <StorySection inline title="default line">
      <ArticleBulletPoint type="bulletpoint" text="this is bullet point" />
    </StorySection>
    <StorySection inline title="contents with bold & link">
      <ArticleBulletPoint type="bulletpoint" contents={individuals} />
    </StorySection>
  </Gallery>
);

const styles = StyleSheet.create({ gallery: { width: '100%' }, content: { paddingBottom: 20 } });
