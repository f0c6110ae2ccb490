import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { featureFlags } from '@/app/core/config/flags';
import * as Images from '@/app/images/images';
import { CachedPicture } from '@/platform/ui/picture';
import { CardWithParts } from './CardWithParts';
import type { CardProps } from './cardProps';
import { DefaultCard } from './DefaultCard';
import { EventCard } from './EventCard';
import { FeaturedEventListItem } from './FeaturedEventListItem';
import { IntroCard } from './IntroCard';
import { SpecialCard } from './SpecialCard';

const cardOfType = {
  default: DefaultCard,
  timeframe: EventCard,
  special: SpecialCard,
  intro: IntroCard,
};

function renderCard(cardType: keyof typeof cardOfType, changes: Partial<CardProps> = {}) {
  const pressed: string[] = [];
  const log = (name: string) => () => void pressed.push(name);
  render(
    <CardWithParts
      Card={cardOfType[cardType]}
      uuid="card"
      cardType={cardType}
      title="Bread & cup"
      subtitle="Luke 22"
      description="A table for all."
      isFirst={false}
      featured={false}
      featuredLabel="NEW"
      fullWidth={false}
      width={300}
      height={200}
      previewUri=""
      previewBgColor="teal"
      headerBgColor="teal"
      actionButtonBgColor="teal"
      actionButtonText=""
      eventLabel=""
      date=""
      location=""
      timeframe={null}
      cardAge="2d"
      footerLabel="TALKS"
      showFooter
      sharable={null}
      audioStatus={null}
      videoStatus={null}
      videoUrl=""
      keyMetrics={null}
      showKeyMetrics
      showTitle
      showBookmark={false}
      bookmarkInputs={null}
      applicationUuid=""
      onPressCard={log('card')}
      onPressFooter={log('footer')}
      onPressShare={log('share')}
      onPlayAudio={log('audio')}
      onPlayVideo={log('video')}
      onBookmarkSignIn={log('sign in')}
      {...changes}
    />,
  );
  return pressed;
}

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const isShown = (text: string) => screen.queryByText(text) !== null;
const setRefreshed = (isOn: boolean) => jest.spyOn(featureFlags, 'APP_UI_REFRESH').mockReturnValue(isOn);

afterEach(() => jest.restoreAllMocks());

test.each([false, true])('each button does only its own job, and none is nested (refreshed: %s)', isOn => {
  setRefreshed(isOn);
  const pressed = renderCard('default', { sharable: [], audioStatus: 'READY', videoStatus: 'INITIAL' });

  for (const name of ['Play video', 'Play audio', /Bread & cup/, 'TALKS', 'Share']) press(name);
  expect(pressed).toEqual(['video', 'audio', 'card', 'footer', 'share']);

  const buttons = screen.getAllByRole('button');
  expect(buttons).toHaveLength(5);
  for (const button of buttons) expect(within(button).getAllByRole('button')).toEqual([button]);
});

test('the picture and the space around the texts open the card too', () => {
  const pressed = renderCard('default');
  for (const area of screen.getAllByTestId('pressBackdrop', { includeHiddenElements: true })) {
    fireEvent.press(area);
  }
  expect(pressed).toEqual(['card', 'card']);
});

test.each([
  [{}, false],
  [{ isFirst: true }, true],
  [{ featured: true }, true],
])('the featured label of %j is shown: %s', (changes, expected) => {
  renderCard('default', changes);
  expect(isShown('NEW')).toBe(expected);
});

test.each([
  [{}, Images.placeholder_lmw],
  [{ audioStatus: 'READY' }, Images.audioCardDefaultTrans],
  [{ audioStatus: 'READY', videoStatus: 'READY' }, Images.placeholder_lmw],
] as const)('a card without a picture and with %j shows a bundled one', (changes, source) => {
  renderCard('default', changes);
  expect(screen.UNSAFE_getByType(CachedPicture).props.source).toBe(source);
});

test.each([
  [{ isFirst: true }, { hasLabel: false, hasPicture: true }],
  [{}, { hasLabel: true, hasPicture: false }],
  [{ previewUri: 'https://church.example/a.jpg' }, { hasLabel: true, hasPicture: true }],
])('an event card with %j: %j', (changes, expected) => {
  renderCard('timeframe', { eventLabel: 'EVENT', ...changes });
  expect({
    hasLabel: isShown('EVENT'),
    hasPicture: screen.queryByTestId('previewImage') !== null,
  }).toEqual(expected);
});

const timeframe = { all_day: false, start_time: new Date(2024, 2, 12, 9).getTime(), end_time: null };

test.each([false, true])(
  'an event card has a date box and "SEE DETAILS", but no age (refreshed: %s)',
  isOn => {
    setRefreshed(isOn);
    const pressed = renderCard('timeframe', { timeframe, footerLabel: 'SEE DETAILS' });
    press('SEE DETAILS');
    expect(pressed).toEqual(['footer']);
    expect(['12', 'Mar', '2d'].filter(isShown)).toEqual(['12', 'Mar']);
  },
);

test.each([
  ['special', ['Luke 22', 'TALKS', '2d'], 7],
  ['intro', [], 3],
] as const)('the call to action opens a %s card, which also shows %j', (type, texts, lines) => {
  const pressed = renderCard(type, { actionButtonText: 'VIEW' });
  press('VIEW');
  expect(pressed).toEqual(['card']);
  expect(['Luke 22', 'TALKS', '2d'].filter(isShown)).toEqual(texts);
  expect(screen.getByText('A table for all.').props.numberOfLines).toBe(lines);
});

test('the featured event opens from its texts and its label, and can be shared', () => {
  const item = { name: 'Chess', subtitle: 'Tuesday, 9 AM', timeframe };
  const [onPressLabel, onPressShare] = [jest.fn(), jest.fn()];
  render(<FeaturedEventListItem item={item} onPressLabel={onPressLabel} onPressShare={onPressShare} />);
  for (const name of [/Chess/, 'SEE DETAILS', 'Share']) press(name);
  expect(onPressLabel.mock.calls).toEqual([[item], [item]]);
  expect(onPressShare.mock.calls).toEqual([[]]);
});
