// A screen that shows one typed-text document.
import { useDeferredValue } from 'react';
import { Article } from '@/app/design/article/Article';
import type { ArticleBlock } from '@/app/design/article/articleBlock';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme } from '@/app/design/theme/useTheme';
import { LegalScrollView } from '@/app/legal/LegalScrollView';

/** Enough to fill a screen. The rest of a long document is rendered in the background. */
const firstBlocks = 14;

export function ArticleScreen({ article }: { article: (theme: Theme) => ArticleBlock[] }) {
  const theme = useTheme();
  const isComplete = useDeferredValue(true, false);
  const blocks = article(theme);
  return (
    <LegalScrollView>
      <Article data={isComplete ? blocks : blocks.slice(0, firstBlocks)} />
    </LegalScrollView>
  );
}
