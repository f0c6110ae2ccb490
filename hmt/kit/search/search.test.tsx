/*
 * Drives the search bar, the search screen and the name search through rendered components. The
 * first test types into a full screen, where the field's term flows through `SearchScreen` to
 * `Results`, whose hook sends requests that `answer` records and fulfils. The other two render the
 * bare bar and look only at how a search ends. Since the timers are fake, a test has to settle
 * before it can expect a debounced request.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import type { ApiRequestConfig } from '@/hmt/core/api/types';
import { individualModule } from '@/hmt/core/records/individualModule';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { renderScreen, settle } from '@/hmt/kit/renderScreen.fake';
import { SearchBar, type SearchBarHandle } from './SearchBar';
import { SearchScreen } from './SearchScreen';
import { useNameSearch } from './useNameSearch';

// With real timers a pause between two keystrokes could let a search start early, and the list of
// requests would vary from run to run.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Set anew on each render of `Results`, so a call uses the paging of the latest one.
 */
let getNextPage: () => void;

/**
 * Stands in for a list of results. Status and ids are joined into one string, so an empty list
 * leaves a trailing space, as in 'LOADING '.
 */
function Results({ term }: { term: string }) {
  const { meta, getData } = useNameSearch(individualModule.search, { exclude: { groupIds: [7] } }, term);
  getNextPage = () => getData(meta.paging.nextPage);
  return <KitText testID="results">{`${meta.status} ${meta.items.join()}`}</KitText>;
}

const requested: unknown[] = [];
/**
 * The id of the single item is its page number, so the ids in the list tell which pages it holds.
 * The page is recorded as it was sent: undefined marks a new search, while the reply counts it as
 * page 1.
 */
function answer({ params = {} }: ApiRequestConfig) {
  requested.push([params.name, params.page, params.exclude]);
  const page = Number(params.page ?? 1);
  return { data: [{ id: page }], paging: { page, nextPage: page + 1, total: 9, totalPages: 9 } };
}

/**
 * Hidden elements are included because the results stay rendered while the content covers their
 * place.
 */
const field = () => screen.getByTestId('search', { includeHiddenElements: true });
const type = (text: string) => fireEvent.changeText(field(), text);
const results = () => screen.getByTestId('results', { includeHiddenElements: true }).props.children;

test('typing two letters searches once, and further pages belong to what was searched for', async () => {
  await renderScreen(
    <SearchScreen renderResults={term => <Results term={term} />} searchTestID="search" title="Members">
      <KitText>content</KitText>
    </SearchScreen>,
    { answer },
  );
  fireEvent(field(), 'focus');
  await settle();
  expect(screen.queryByText('content')).toBeNull();
  // No time passes between the three, so only the last one may lead to a request.
  for (const text of ['i', 'iv', 'ivy']) type(text);
  // Nothing has been requested yet: the hook reports loading as soon as the term has two
  // characters and the list is still untouched.
  expect(results()).toBe('LOADING ');
  await settle();
  type('ivyx');
  // The new term is still waiting for its debounce, so page 2 must be asked for with 'ivy', the
  // term the list belongs to.
  act(() => getNextPage());
  await settle();
  const exclude = { groupIds: [7] };
  expect(requested).toEqual([
    ['ivy', undefined, exclude],
    ['ivy', 2, exclude],
    ['ivyx', undefined, exclude],
  ]);
  // Only the item of the new search is left. Had the list not been emptied first, the pages of
  // 'ivy' could still be in it.
  expect(results()).toBe('SUCCESS 1');

  // One character is too short to search, and going from four down to one empties the list without
  // a fourth request.
  type('i');
  await settle();
  expect([results(), requested.length]).toEqual(['NOT_STARTED ', 3]);
  fireEvent.press(screen.getByTestId('searchCancel'));
  await settle();
  expect(screen.getByText('content')).toBeTruthy();
  expect(field().props.value).toBe('');
});

// Each row gives the extra props and the exact order of events: the end of the search is told
// before the cancel, and the emptied text comes last.
test.each([
  ['empties the field', {}, [['focus', true], ['focus', false], ['cancel'], ['text', '']]],
  ['can keep its text', { keepInputOnCancel: true }, [['focus', true], ['focus', false], ['cancel']]],
])('cancelling %s', async (_, props, expected) => {
  const events: unknown[] = [];
  const bar = createRef<SearchBarHandle>();
  await renderScreen(
    <SearchBar
      ref={bar}
      onCancel={() => events.push(['cancel'])}
      onChangeText={text => events.push(['text', text])}
      onFocusStateChange={isSearching => events.push(['focus', isSearching])}
      testID="search"
      {...props}
    />,
  );
  fireEvent(field(), 'focus');
  // Dismissing the keyboard doesn't end the search.
  fireEvent(field(), 'blur');
  expect(screen.getByRole('button', { name: 'Clear' })).toBeTruthy();
  // Cancels through the ref, as a parent would, and not through the bar's own button.
  act(() => bar.current?.cancel());
  expect(events).toEqual(expected);
  expect(screen.queryByRole('button', { name: 'Clear' })).toBeNull();
});

// Here blur is the only way out, unlike above, where the search outlasts the keyboard.
test('without a cancel button the search ends with the focus', async () => {
  await renderScreen(<SearchBar hideCancel onChangeText={jest.fn()} testID="search" />);
  fireEvent(field(), 'focus');
  expect(screen.getByRole('button', { name: 'Clear' })).toBeTruthy();
  fireEvent(field(), 'blur');
  expect(screen.queryByRole('button', { name: 'Clear' })).toBeNull();
});
