/*
 * Shows the pressable parts of the kit with fixed examples: touchables, icon and text buttons,
 * pills, buttons and empty states. Small components lay the examples out, many of them as titled
 * entries of Variants, and moduleStories gathers them under a catalogue title into an exported
 * group. All handlers are the one shared press action, so a press is reported and no state changes
 * here. Only the first entry of the button states takes its props from knobs; the rest stay fixed,
 * which keeps their appearance comparable.
 */
import { action } from '@/catalogue/engine/action';
import { boolean, text } from '@/catalogue/engine/knobs';
import { Color } from '@/hmt/core/host/colors';
import { Button } from '@/hmt/kit/buttons/Button';
import type { ButtonColor } from '@/hmt/kit/buttons/buttonColors';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { Pill } from '@/hmt/kit/pickers/Pill';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { PillBar } from '@/hmt/kit/press/PillBar';
import { TextButton } from '@/hmt/kit/press/TextButton';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { moduleStories } from './moduleStories';
import { Variants } from './Variants';

const press = action('Press');

/**
 * The scale, border and padding are the same for the three types, so the examples differ in
 * activeType alone. The type is also printed in the tile, which tells them apart while nothing is
 * pressed.
 */
const Feedback = ({ activeType }: { activeType: 'depress' | 'opacity' | 'haptic' }) => (
  <Touchable
    activeScale={0.95}
    activeType={activeType}
    backgroundColor={Color.cardBackground}
    border
    onPress={press}
    padding
  >
    <KitText>{`Press and hold: ${activeType}`}</KitText>
  </Touchable>
);

const Touchables = () => (
  <Variants
    variants={{
      Touchable: (
        <Box style={{ gap: 12 }}>
          <Feedback activeType="depress" />
          <Feedback activeType="opacity" />
          <Feedback activeType="haptic" />
        </Box>
      ),
      'Icon button, and a disabled one': (
        <Box horizontal style={{ gap: 40 }}>
          <IconButton accessibilityLabel="Edit" fill={Color.primary} name="Edit" onPress={press} />
          <IconButton accessibilityLabel="Delete" disabled fill={Color.red} name="Delete" onPress={press} />
        </Box>
      ),
      'Text button': (
        <Box alignItems="flex-start">
          <TextButton onPress={press} secondary text="view list" />
          <TextButton icon="Add" onPress={press} secondary text="add people" textTransform="uppercase" />
          <TextButton disabled onPress={press} secondary text="disabled" />
        </Box>
      ),
    }}
  />
);

/**
 * The first label is 7 + 40 × 8 = 327 characters long, far more than a phone's width, and shows
 * what a pill and its bar do with such a text. The second bar holds a single pill, the opposite
 * case.
 */
const Pills = () => (
  <>
    <PillBar>
      <Pill isSelected label={`Harbour${', Valley'.repeat(40)}`} onPress={press} rightIcon="ChevronDown" />
      <Pill label="Filters" leftIcon="Filter" onPress={press} />
      <Pill label="Evenings" onPress={press} />
      <Pill label="With children" onPress={press} />
    </PillBar>
    <Box marginTop>
      <PillBar>
        <Pill label="Alone" onPress={press} />
      </PillBar>
    </Box>
  </>
);

export const touchableStories = moduleStories('Church management|Touchable', {
  Touchable: Touchables,
  Pills,
});

/**
 * The annotation makes a name outside ButtonColor a compile error, but it does not notice a colour
 * that is absent from the list. A colour added to the type has to be added here as well to be
 * shown.
 */
const colors: ButtonColor[] = ['primary', 'secondary', 'green', 'yellow', 'red', 'grey', 'greyLight'];

/**
 * Each colour name serves both as the entry's title and as the color prop, so the caption cannot
 * drift from the button under it.
 */
const ButtonColors = () => (
  <Variants
    variants={Object.fromEntries(
      colors.map(color => [color, <Button key={color} color={color} onPress={press} text="Save" />]),
    )}
  />
);

/**
 * The knobs are read during rendering, so they have to stay inside the component for a new value
 * to reach the button. "Pending" repeats that state without a knob, so it is visible without any
 * input.
 */
const ButtonStates = () => (
  <Variants
    variants={{
      'Turn the knob to make it pending': (
        <Button isPending={boolean('isPending', false)} onPress={press} text={text('text', 'Join group')} />
      ),
      Pending: <Button isPending onPress={press} text="Save" />,
      Disabled: <Button disabled onPress={press} text="Save" />,
      'Appears disabled': <Button appearDisabled onPress={press} text="Full" />,
      'With an icon': <Button icon="EmailFilled" onPress={press} text="Write" />,
      Small: (
        <Box horizontal style={{ gap: 12 }}>
          <Button color="red" flex onPress={press} size="sm" text="Decline" />
          <Button color="green" flex onPress={press} size="sm" text="Accept" />
        </Box>
      ),
    }}
  />
);

export const buttonStories = moduleStories('Church management|Button', {
  Colors: ButtonColors,
  States: ButtonStates,
});

export const emptyStateStories = moduleStories('Church management|Empty state', {
  Screen: () => (
    <EmptyState
      actionIcon="Compose"
      actionOnPress={press}
      actionText="create a message"
      icon="MessagesNew"
      subtitle="Group messages are a great way to keep in touch between your evenings."
      title="Nothing Here Yet"
    />
  ),
  // Rendered without props, so this compiles only as long as all props of EmptyState are optional.
  Plain: () => <EmptyState />,
  Inline: () => (
    <Variants
      variants={{ Inline: <EmptyState icon="CalendarEmpty" inline subtitle="Try another month." /> }}
    />
  ),
});
