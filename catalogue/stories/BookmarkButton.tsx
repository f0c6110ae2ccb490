/*
 * Registers one story for each entry in a table of large and small bookmark buttons, wrapped in a
 * section. Color props shared between entries are kept in objects and spread in.
 */
import { BookmarkButtonLarge } from '@/app/design/buttons/BookmarkButtonLarge';
import { BookmarkButtonSmall } from '@/app/design/buttons/BookmarkButtonSmall';
import { Colors } from '@/app/design/tokens/colors';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StorySection } from '@/catalogue/support/StorySection';

const green = { onColor: CustomColors.TENANT_GREEN };
const blueOrGrey = { onColor: Colors.BLUE, offColor: Colors.GREY_DARK_100 };
const press = action('onPress');

/**
 * Elements, not functions: they are created once when the module loads and handed out again at
 * each render. A knob read in here would therefore run outside the story function and not follow
 * later changes.
 */
const buttons = {
  'Large On': <BookmarkButtonLarge {...green} isBookmarked />,
  'Large Off': <BookmarkButtonLarge {...green} />,
  'Large On with Off Color': <BookmarkButtonLarge {...blueOrGrey} isBookmarked />,
  'Large Off with Off Color': <BookmarkButtonLarge {...blueOrGrey} />,
  'Large Off with scaling': <BookmarkButtonLarge onColor={Colors.BLUE} buttonSize={33} iconSize={20} />,
  'Small Add': <BookmarkButtonSmall isBookmarked onPress={press} />,
  'Small Remove': <BookmarkButtonSmall onPress={press} />,
};

const stories: StoryFunction = storiesOf => {
  for (const [name, button] of Object.entries(buttons)) {
    storiesOf('Components|Button/Bookmark').add(name, () => <StorySection>{button}</StorySection>);
  }
};

export default stories;
