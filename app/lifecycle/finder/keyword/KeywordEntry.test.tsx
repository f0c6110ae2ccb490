// Tests the messages and navigation that follow the server's check of a keyword.
import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { FingerprintStatus } from '@/app/tenant/names';
import { fakeKeyboard } from '@/platform/keyboard/index.fake';
import { KeywordEntry, type KeywordEntryProps } from './KeywordEntry';

const spelling = "We can't find that keyword. Please check your spelling.";

function open(more: Partial<KeywordEntryProps> = {}) {
  const act = {
    enterKeyword: jest.fn(),
    startSearchScreen: jest.fn(),
    cancelSearchScreen: jest.fn(),
    selectTenantFromSearchResult: jest.fn(),
    cancelAppendingTenant: jest.fn(),
    navigateToConfirmScreen: jest.fn(),
    navigateBack: jest.fn(),
    onAlert: jest.fn(),
  };
  const entry = (state: Partial<KeywordEntryProps>) => (
    <KeywordEntry
      fingerprintStatus={FingerprintStatus.NOT_MATCHED}
      isValidatingKeyword={false}
      isSearchScreenVisible={false}
      renderSearchScreen={() => null}
      {...act}
      {...more}
      {...state}
    />
  );
  render(entry({}));
  const check = (keywordValidationError: { message: string } | null) => {
    screen.rerender(entry({ isValidatingKeyword: true }));
    screen.rerender(entry({ keywordValidationError }));
  };
  return { ...act, entry, check };
}

afterEach(() => jest.restoreAllMocks());

test.each([
  ['KeywordNotFound', true, undefined],
  ['KeywordNotFoundInMultiTenantApp', true, undefined],
  ['KeywordNotFound', false, undefined],
  ['KeywordNotFoundInMultiTenantApp', false, 'KeywordNotFoundInMultiTenantApp'],
  ['No internet connection', true, 'No internet connection'],
  ['', true, 'An unexpected error occurred when validating keyword.'],
])('"%s" (by organisation: %s) is told in an alert: %s', (message, isByOrganisation, alert) => {
  jest
    .spyOn(featureFlags, 'SEARCH_TENANT_BY_KEYWORD_AND_PARENT_ORG')
    .mockImplementation(() => isByOrganisation);
  const { check, onAlert, navigateToConfirmScreen } = open();
  check({ message });
  expect(onAlert.mock.calls).toEqual(alert ? [[alert]] : []);
  expect(screen.queryByText(spelling) !== null).toBe(!alert);
  expect(navigateToConfirmScreen).not.toHaveBeenCalled();
});

test.each([
  [357, 279, false],
  [258, 245, true],
])(
  'beside a card of %s, of which the form takes %s, the search button scrolls: %s',
  (card, form, doesScroll) => {
    open();
    const tell = (text: string, height: number) =>
      fireEvent(screen.getByText(text), 'layout', { nativeEvent: { layout: { height } } });
    tell('Connect to your church', form);
    tell(
      "If you don't know your church's keyword, don't worry. You can find your church by name instead.",
      card,
    );
    const scroll = screen.UNSAFE_getByType(ScrollView);
    expect(within(scroll).queryByText('Find my church by name') !== null).toBe(doesScroll);
  },
);

test('a phone that has scrolled to the field as the keyboard opened shows the title again', () => {
  open();
  const { scrollTo } = screen.UNSAFE_getByType(ScrollView).instance;
  for (const height of [560, 360])
    fireEvent(screen.UNSAFE_getByType(ScrollView), 'layout', { nativeEvent: { layout: { height } } });
  expect(scrollTo).toHaveBeenCalledWith({ y: 0, animated: false });
});

test.each([
  ['matched', false, 'Connect to another church', true, 'navigateBack'],
  ['matched', true, 'Connect to your church', true, 'navigateToConfirmScreen'],
  ['notMatched', false, 'Connect to your church', false, 'navigateToConfirmScreen'],
  ['notApplicable', true, 'Connect to your church', true, 'navigateToConfirmScreen'],
] as const)('%s, adding a church: %s', (fingerprintStatus, isSwitchingTenant, title, hasCross, way) => {
  const it = open({ fingerprintStatus, isSwitchingTenant });
  expect(screen.getByText(title)).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Close' }) !== null).toBe(hasCross);
  it.check(null);
  expect(it[way]).toHaveBeenCalledTimes(1);
});

test('a keyword is sent without the blanks around it, and once', () => {
  const { enterKeyword, entry } = open();
  const field = screen.getByLabelText('Church keyword');
  fireEvent(field, 'submitEditing');
  expect(enterKeyword).not.toHaveBeenCalled();
  fireEvent.changeText(field, ' lighthouse ');
  fireEvent(field, 'submitEditing');
  expect([enterKeyword.mock.calls, fakeKeyboard.dismissed]).toEqual([[['lighthouse']], 1]);
  screen.rerender(entry({ isValidatingKeyword: true }));
  fireEvent(field, 'submitEditing');
  expect(screen.getByRole('button', { name: 'Continue' })).toBeBusy();
  expect(enterKeyword).toHaveBeenCalledTimes(1);
});

test('an error is gone while the keyword is checked again, so that a screen reader reads it out twice', () => {
  const { check, entry } = open();
  fireEvent.changeText(screen.getByLabelText('Church keyword'), 'nowhere');
  const press = () => fireEvent.press(screen.getByRole('button', { name: 'Continue' }));
  press();
  check({ message: 'KeywordNotFound' });
  expect(screen.getByText(spelling)).toBeVisible();
  screen.rerender(entry({}));
  press();
  expect(screen.queryByText(spelling)).toBeNull();
});
