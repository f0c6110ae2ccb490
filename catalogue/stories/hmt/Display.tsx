/*
 * Shows barcodes, a pager, period markings, a self-sizing picture and the loading view. Most are
 * fixed examples; Pager is the one with state, kept in step with the pager through a ref in one
 * direction and a callback in the other. Period works on positions in a short row of days and
 * derives the marking and the text colour from them. The people in the store are there for the
 * lists inside the pager.
 */
import { useRef, useState } from 'react';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';
import { Color } from '@/hmt/core/host/colors';
import { useColorSchemeValue, useTheme } from '@/hmt/core/host/theme';
import { AutoSizedImage } from '@/hmt/kit/display/AutoSizedImage';
import { Barcode } from '@/hmt/kit/display/Barcode';
import { HorizontalPager, type HorizontalPagerHandle } from '@/hmt/kit/display/HorizontalPager';
import { ModuleLoadingView } from '@/hmt/kit/display/ModuleLoadingView';
import { PeriodMarking } from '@/hmt/kit/display/PeriodMarking';
import { ModuleHeader } from '@/hmt/kit/header/ModuleHeader';
import { List } from '@/hmt/kit/lists/List';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';
import { moduleStories } from './moduleStories';
import { PersonCell, peopleIds, peopleInStore } from './people';
import { Variants } from './Variants';

/**
 * The last value contains ü, a letter outside ASCII, to show the component with a text that it
 * cannot encode as it stands.
 */
const Barcodes = () => (
  <Variants
    variants={{
      'Scannable, also in dark mode': <Barcode value="FID:4711" />,
      'A width of its own': <Barcode value="1234567890" width={200} />,
      'Characters that a barcode lacks': <Barcode value="Familie Müller" />,
    }}
  />
);

const pages = ['Sunday, 9:00 AM', 'Sunday, 11:00 AM', 'Wednesday, 7:30 PM'];

/**
 * The arrows do not set the index. They ask the pager to move through its handle, and
 * onIndexChange then reports the new index, which updates the title and the arrows. Setting the
 * index in the arrows as well would let the title run ahead of the page.
 */
function Pager() {
  const pager = useRef<HorizontalPagerHandle>(null);
  const [index, setIndex] = useState(0);
  const { width } = useTheme().screen;
  // An arrow that leads nowhere is made transparent and disabled instead of being removed. It
  // keeps its width that way, and the title stays in the middle of the space-between row.
  const step = (
    name: 'ChevronLeft' | 'ChevronRight',
    label: string,
    onPress: () => void,
    isShown: boolean,
  ) => (
    <Box opacity={isShown ? 1 : 0}>
      <IconButton
        accessibilityLabel={label}
        diameter={26}
        disabled={!isShown}
        fill={Color.primaryText}
        name={name}
        onPress={onPress}
      />
    </Box>
  );
  // With three pages, index 0 hides Back and index 2 hides Forward, as 2 < 2 is false. Each page
  // lists its own dozen people: page 1 takes the positions 12 to 23. Where the ids run out, slice
  // gives a shorter or empty list and no error.
  return (
    <>
      <ModuleHeader />
      <Box alignItems="center" height={64} horizontal justifyContent="space-between" paddingHorizontal>
        {step('ChevronLeft', 'Back', () => pager.current?.decrementIndex(), index > 0)}
        <KitText type="alt2">{pages[index]}</KitText>
        {step('ChevronRight', 'Forward', () => pager.current?.incrementIndex(), index < pages.length - 1)}
      </Box>
      <HorizontalPager ref={pager} onIndexChange={setIndex} width={width}>
        {pages.map((page, at) => (
          <List key={page} cellComponent={PersonCell} items={peopleIds.slice(at * 12, at * 12 + 12)} />
        ))}
      </HorizontalPager>
    </>
  );
}

/**
 * The row crosses the end of a month, so the numbers do not rise throughout. That is why a period
 * is given by positions and not by days.
 */
const days = [27, 28, 29, 30, 31, 1, 2];

/**
 * Both from and to are inclusive positions counted from 0: 1 and 4 mark the days 28 to 31. Days
 * outside get an undefined marking. With 3 and 3, the day 30 is start and end at once.
 */
const Period = ({ from, to, color }: { from: number; to: number; color?: Color }) => (
  <Box backgroundColor={Color.cardBackground} horizontal paddingVertical="sm">
    {days.map((day, at) => {
      // Only the ends of a period without a color get white text; with a color, all days keep the
      // primary text colour.
      const isEnd = !color && (at === from || at === to);
      return (
        <Box key={day} center flex height={40}>
          <PeriodMarking
            color={color}
            marking={at >= from && at <= to ? { startingDay: at === from, endingDay: at === to } : undefined}
          />
          <KitText color={isEnd ? Color.white : Color.primaryText}>{day}</KitText>
        </Box>
      );
    })}
  </Box>
);

/**
 * The hook picks one of two colours by the colour scheme, so it is called here at the top of the
 * component and its result is passed down.
 */
const Periods = () => {
  const quiet = useColorSchemeValue(Color.greyLight400, Color.background);
  return (
    <Variants
      isWide
      variants={{
        'Several days': <Period from={1} to={4} />,
        'One day': <Period from={3} to={3} />,
        'In one color': <Period color={quiet} from={2} to={6} />,
      }}
    />
  );
};

/**
 * Only the width is given; the height is left to the component.
 */
const Pictures = () => (
  <Variants
    variants={{
      'As high as its width asks for': (
        <AutoSizedImage
          accessibilityLabel="The harbour on a summer evening"
          renderLoader={() => <LoadingIndicator variant="overlay" />}
          uri={pictureUrl('lighthouse/harbour-summer-evening/nat.jpg')}
          width={240}
        />
      ),
    }}
  />
);

export const displayStories = moduleStories(
  'Church management|Display',
  { Barcode: Barcodes, Pager, Periods, Pictures, Loading: ModuleLoadingView },
  { state: peopleInStore },
);
