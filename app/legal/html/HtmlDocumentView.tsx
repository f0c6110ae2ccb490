// A scrolling screen that shows one long HTML document.
import { useDeferredValue, useEffect, useMemo, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { LegalScrollView } from '@/app/legal/LegalScrollView';
import { useSafeArea } from '@/platform/ui/safeArea';
import { HtmlTree, type TagStyles } from './HtmlTree';
import { type HtmlElement, parseHtml } from './parseHtml';

/** Enough to fill a screen. The rest of a long document is rendered in the background. */
const firstBlocks = 26;

/** The blocks are all in the document's root element. */
const getBeginning = (tree: HtmlElement): HtmlElement => ({
  ...tree,
  children: tree.children.map(root =>
    typeof root === 'string' ? root : { ...root, children: root.children.slice(0, firstBlocks) },
  ),
});

export function HtmlDocumentView({ htmlSource }: { htmlSource: string }) {
  const { isDarkMode, themeColors } = useTheme();
  const { bottom } = useSafeArea();
  const tree = useMemo(() => parseHtml(htmlSource), [htmlSource]);

  // The document takes a while to render, so the screen opens with a spinner.
  const [isMounted, setIsMounted] = useState(false);
  useEffect(() => setIsMounted(true), []);
  const isComplete = useDeferredValue(isMounted);

  const tagStyles: TagStyles = {
    a: { color: themeColors.text.link, textDecorationLine: 'none' },
    section: { color: isDarkMode ? Colors.GREY_LIGHT_200 : Colors.GREY_DARK_200 },
  };
  return (
    <LegalScrollView contentInset={{ bottom }}>
      {isMounted ? (
        <HtmlTree tree={isComplete ? tree : getBeginning(tree)} tagStyles={tagStyles} />
      ) : (
        <ActivityIndicator size="large" accessibilityLabel="Loading" />
      )}
    </LegalScrollView>
  );
}
