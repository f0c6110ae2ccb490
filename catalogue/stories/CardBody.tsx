/*
 * Registers one story per entry in a table of card bodies. The entry is spread after the common
 * props, so it wins where both name one, and its cardType states which kind of card the body
 * belongs to.
 */
import { Body, type BodyProps } from '@/app/content/home/cards/Body';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { bookmarkInputs } from '@/catalogue/fixtures/bookmarks';
import { dailyLives, youngAdultsCamp } from '@/catalogue/fixtures/cards';
import { CustomColors } from '@/catalogue/support/CustomColors';

const talk = { ...dailyLives, subtitle: 'Guest speaker: Ellen Chow' };

const entries: Record<string, BodyProps> = {
  'Intro Body with title, subtitle & description': { ...talk, cardType: 'intro' },
  'Body with title, subtitle, bookmark & description': { ...talk, cardType: 'default', showBookmark: true },
  'Body with title, bookmark & subtitle': {
    cardType: 'default',
    title: 'The meaning of redemption',
    subtitle: 'Pastor Nora Comeau',
    showBookmark: true,
  },
  'Special Card Body with title, description, bookmark & Action Button': {
    cardType: 'special',
    title: 'A light of hope',
    description:
      'Help us to build three schools this year, so that the children of the hill villages no longer walk two hours to their lessons.',
    actionButtonText: 'SEE CAMPAIGN',
    showBookmark: true,
  },
  'Event card body with title, description, location & date': { ...youngAdultsCamp, cardType: 'timeframe' },
};

const stories: StoryFunction = storiesOf => {
  // The outer entries() numbers the name and props pairs from 0, and the press action is named
  // with index + 1: the intro body gets 'body press 1', the event body 'body press 5'. An entry
  // inserted midway shifts the numbers after it.
  for (const [index, [name, props]] of Object.entries(entries).entries()) {
    storiesOf('Components|Card parts/Body').add(name, () => (
      <Body
        actionButtonBgColor={CustomColors.TENANT_GREEN}
        applicationUuid="application-uuid"
        bookmarkInputs={bookmarkInputs}
        onPressCard={action(`body press ${index + 1}`)}
        {...props}
      />
    ));
  }
};
export default stories;
