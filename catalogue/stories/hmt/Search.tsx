/*
 * Shows a search screen over a list of people, and search bars on their own in a header. The
 * screen passes the typed term to the results, which look people up through a name search that the
 * story's canned answers serve. The bars only keep their text in local state and search for
 * nothing.
 */
import { useState } from 'react';
import { individualModule } from '@/hmt/core/records/individualModule';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { List } from '@/hmt/kit/lists/List';
import { HeaderSearchBar } from '@/hmt/kit/search/SearchBar';
import { SearchScreen } from '@/hmt/kit/search/SearchScreen';
import { useNameSearch } from '@/hmt/kit/search/useNameSearch';
import { moduleStories } from './moduleStories';
import { answerPeople, PersonCell, peopleIds, peopleInStore } from './people';

/**
 * Results appear from two characters on. With "" or "a" the items are hidden and the title is the
 * invitation; with "an" an empty list says "No results". The two length checks state the same
 * limit, so change them together.
 */
function Results({ term }: { term: string }) {
  const { meta, getData } = useNameSearch(individualModule.search, {}, term);
  const title = term.length > 1 ? 'No results' : 'Search anyone in your group';
  return (
    <List
      cellComponent={PersonCell}
      getData={getData}
      hideItems={term.length < 2}
      isKeyboardAware
      meta={meta}
      renderEmpty={() => <EmptyState icon="Search" inline title={title} />}
    />
  );
}

const Members = () => (
  <SearchScreen renderResults={term => <Results term={term} />} searchTestID="search" title="Group Members">
    <List cellComponent={PersonCell} items={peopleIds} />
  </SearchScreen>
);

/**
 * The text is only the starting value; typing changes the state from then on.
 */
const Bar = ({ text, isEditable = true }: { text: string; isEditable?: boolean }) => {
  const [term, setTerm] = useState(text);
  return (
    <HeaderSearchBar
      editable={isEditable}
      hideCancel
      onChangeText={setTerm}
      placeholder="Search group name..."
      value={term}
    />
  );
};

const Bars = () => (
  <>
    <ScreenHeader title="Without a cancel button">
      <Bar text="" />
      <Bar text="Harbour" />
    </ScreenHeader>
    <ScreenHeader title="Not editable">
      <Bar isEditable={false} text="" />
    </ScreenHeader>
  </>
);

export const searchStories = moduleStories(
  'Church management|Search screen',
  { Members, Bars },
  { answer: answerPeople, state: peopleInStore },
);
