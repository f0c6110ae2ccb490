// A screen whose header has a search bar. While the user searches, the results take the place of its content.
import { type ComponentProps, type ReactNode, type Ref, useState } from 'react';
import { CollapsibleHeader } from '@/hmt/kit/header/CollapsibleHeader';
import { Box } from '@/hmt/kit/primitives/Box';
import { Fade } from '@/hmt/kit/primitives/Fade';
import { useStableState } from '@/lib/hooks/useStableState';
import { HeaderSearchBar, type SearchBarHandle, type SearchBarProps } from './SearchBar';

interface Props
  extends Omit<ComponentProps<typeof CollapsibleHeader>, 'collapseContent' | 'children'>,
    Pick<SearchBarProps, 'autoCorrect' | 'keepInputOnCancel'> {
  ref?: Ref<SearchBarHandle>;
  /** Also called while the results are hidden. */
  renderResults: (term: string) => ReactNode;
  searchPlaceholder?: string;
  /** The label of the button that ends the search. */
  searchFocusedLabel?: string;
  searchTestID?: string;
  children?: ReactNode;
}

export function SearchScreen({
  ref,
  renderResults,
  searchPlaceholder = 'Search by name...',
  searchFocusedLabel,
  searchTestID,
  autoCorrect,
  keepInputOnCancel,
  children,
  ...header
}: Props) {
  const [term, setTerm] = useStableState();
  const [isSearching, setIsSearching] = useState(false);
  return (
    <>
      <CollapsibleHeader {...header} collapseContent={isSearching}>
        <HeaderSearchBar
          ref={ref}
          autoCorrect={autoCorrect}
          focusedLabel={searchFocusedLabel}
          keepInputOnCancel={keepInputOnCancel}
          onChangeText={setTerm}
          onFocusStateChange={setIsSearching}
          placeholder={searchPlaceholder}
          testID={searchTestID}
          value={term}
        />
      </CollapsibleHeader>
      <Box flex>
        <Fade flex in={!isSearching}>
          {children}
        </Fade>
        <Fade fullScreen in={isSearching}>
          {renderResults(term)}
        </Fade>
      </Box>
    </>
  );
}
