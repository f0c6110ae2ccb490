/*
 * Draws the list cell in its many layouts, and checkboxes and tooltips beside it. The cell
 * examples are plain data: a record from title to props, which Cells maps to elements in the order
 * of its keys. Checkboxes holds one piece of state that its three boxes share. Both components end
 * up in the one story group exported at the bottom.
 */
import { type ComponentProps, useState } from 'react';
import { action } from '@/catalogue/engine/action';
import { Color } from '@/hmt/core/host/colors';
import { Cell } from '@/hmt/kit/cells/Cell';
import { Checkbox } from '@/hmt/kit/cells/Checkbox';
import { Tooltip } from '@/hmt/kit/cells/Tooltip';
import { CalendarDateTile } from '@/hmt/kit/details/CalendarDateTile';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { moduleStories } from './moduleStories';
import { Variants } from './Variants';

const press = action('Press');

/**
 * Each value is checked against the props of Cell itself, so a renamed prop breaks compilation
 * here and not just the picture. To add a case, add a key; the key becomes its title. The long
 * texts matter: one has spaces to wrap at, while the subtext of 43 letters is a single word
 * without any.
 */
const cells: Record<string, ComponentProps<typeof Cell>> = {
  Text: { text: 'Breakwater Table' },
  'Three lines': {
    supertext: 'Monday',
    text: 'Breakwater Table',
    subtext: ['7:00 PM – 9:00 PM', '', 'At the long table in the harbour hall'],
    showRightChevron: true,
    onPress: press,
  },
  'Icons and a fixed height': {
    text: 'Invite people',
    leftIcon: 'PersonFilled',
    rightIcon: 'Add',
    size: 'md',
  },
  'Unread, with a text at the right': {
    text: 'Who brings the soup?',
    subtext: 'Daniel Marsh',
    showMark: true,
    rightText: '2h',
    rightTextColor: Color.secondaryText,
    rightTextType: 'text10',
  },
  'On a card': {
    text: 'Saturday Kitchen',
    subtext: '12 people',
    elevation: 1,
    showRightChevron: true,
    onPress: press,
  },
  'A long value': {
    text: 'Type of Group',
    leftIcon: 'PersonFilled',
    rightText: 'A long evening around a table, with soup and one question about Sunday’s text',
    showRightChevron: true,
    onPress: press,
  },
  'Long texts beside other content': {
    text: 'Coffee, tea and everything else that goes with them after the service',
    subtext: 'Unaufmerksamkeitsblindheitsforschungsgruppe',
    rightContent: <CalendarDateTile date="2027-01-10" rounded />,
  },
  Disabled: { text: 'Closed group', disabled: true, showRightChevron: true, onPress: press },
};

/**
 * The background comes before the spread, so an entry with a backgroundColor of its own would win.
 * No entry sets one at present, and all cells are drawn on the card colour.
 */
const Cells = () => (
  <Variants
    isWide
    variants={Object.fromEntries(
      Object.entries(cells).map(([title, cell]) => [
        title,
        <Cell key={title} backgroundColor={Color.cardBackground} {...cell} />,
      ]),
    )}
  />
);

/**
 * The three checkboxes read the same isSelected, but only the labelled one changes it. Toggling
 * that one therefore shows the disabled and the pending box both ticked and empty.
 */
function Checkboxes() {
  // The setter is passed directly as onPress, which relies on Checkbox calling it with the new
  // boolean.
  const [isSelected, setIsSelected] = useState(true);
  return (
    <Variants
      variants={{
        'With a label': <Checkbox label="Send me a reminder" onPress={setIsSelected} selected={isSelected} />,
        Disabled: <Checkbox disabled label="Not available" onPress={press} selected={isSelected} />,
        Pending: <Checkbox label="Being saved" onPress={press} pending selected={isSelected} />,
        Tooltip: (
          <Tooltip
            content="The leaders see who has asked to join, and answer within a few days."
            title="Requests"
          >
            <KitText>Who can join</KitText>
          </Tooltip>
        ),
        'At the left': (
          <Box horizontal>
            <Tooltip content="People in other campuses can't see it." placement="left" title="Campus">
              <KitText>Only in Harbour</KitText>
            </Tooltip>
          </Box>
        ),
      }}
    />
  );
}

export const cellStories = moduleStories('Church management|Cell', {
  Cell: Cells,
  'Checkbox and tooltip': Checkboxes,
});
