/*
 * Shows switches, segmented controls, quantity steppers, icon tiles and status icons. The controls
 * take their value from outside, so small wrappers hold it in state and pass the setter back as
 * the change handler. Where a wrapper spreads its props decides what an example may override.
 * Three components arrange the examples, and the export at the end names them in the catalogue.
 */
import { type ComponentProps, useState } from 'react';
import { action } from '@/catalogue/engine/action';
import { IconTile } from '@/hmt/kit/controls/IconTile';
import { QuantityStepper } from '@/hmt/kit/controls/QuantityStepper';
import { SegmentedControl } from '@/hmt/kit/controls/SegmentedControl';
import { StatusIcon } from '@/hmt/kit/controls/StatusIcon';
import { Switch } from '@/hmt/kit/controls/Switch';
import { SwitchCell } from '@/hmt/kit/controls/SwitchCell';
import { Box } from '@/hmt/kit/primitives/Box';
import { moduleStories } from './moduleStories';
import { Variants } from './Variants';

/**
 * The value and the handler come after the spread, so the state of the wrapper stays in charge
 * whatever props are given.
 */
function OwnSwitch(props: { label?: string; accessibilityLabel?: string; disabled?: boolean }) {
  const [isOn, setIsOn] = useState(true);
  return <Switch {...props} on={isOn} onChange={setIsOn} />;
}

/**
 * Here the props come last, unlike in OwnSwitch, so an example can replace the text and even the
 * value. None of the examples below does that, and each keeps its own state, off at first.
 */
function Cell(props: Partial<ComponentProps<typeof SwitchCell>>) {
  const [isOn, setIsOn] = useState(false);
  return <SwitchCell on={isOn} onChange={setIsOn} text="Include this need in the public list" {...props} />;
}

const Switches = () => (
  <Variants
    isWide
    variants={{
      'With a label, without one, and disabled': (
        <Box horizontal paddingHorizontal style={{ gap: 40 }}>
          <OwnSwitch label="Remind me" />
          <OwnSwitch accessibilityLabel="Remind me" />
          <OwnSwitch disabled label="Remind me" />
        </Box>
      ),
      'As a cell': <Cell backgroundColor="cardBackground" />,
      'With a text at the switch': <Cell hideBorder switchLabel="Off" />,
      Saving: <Cell pending />,
      Disabled: <Cell disabled />,
    }}
  />
);

/**
 * The const assertion keeps the colours as literals instead of widening them to string, and makes
 * the list readonly.
 */
const answers = [
  { text: 'Going', value: 'GOING', color: 'green' },
  { text: 'Maybe', value: 'MAYBE', color: 'yellow' },
  { text: 'Not going', value: 'NOT_GOING', color: 'red' },
] as const;

/**
 * The initial value has to equal the value of one of the answers, or no segment would match it at
 * first.
 */
function Segments() {
  const [answer, setAnswer] = useState<string>('GOING');
  return <SegmentedControl onPress={setAnswer} segments={answers} selectedValue={answer} />;
}

/**
 * Starts at 2 guests of at most 9. Props are spread last, so a value given from outside hides the
 * state: with value={0}, "At its least" stays at 0 even though a press still sets the state.
 */
function Stepper(props: Partial<ComponentProps<typeof QuantityStepper>>) {
  const [guests, setGuests] = useState(2);
  return (
    <QuantityStepper max={9} onValueChange={setGuests} text="Guest" value={guests} variant="box" {...props} />
  );
}

/**
 * The second control gets no selectedValue and only reports its presses, so it stays without a
 * selection.
 */
const Choices = () => (
  <Variants
    variants={{
      'Segmented control': <Segments />,
      'No segment selected': <SegmentedControl onPress={action('Answer')} segments={answers} />,
      'Quantity stepper': <Stepper label="Number of guests" />,
      'At its least': <Stepper label="Number of guests" value={0} />,
      Disabled: <Stepper disabled label="Number of guests" />,
    }}
  />
);

const press = action('Press');

/**
 * The const assertion gives each name its literal type, so the map below can pass it as variant
 * without a cast.
 */
const variants = ['primary', 'green', 'greenDark', 'yellow', 'yellowDark', 'red', 'redDark', 'grey'] as const;

/**
 * The badge counts 3 and 10 compare one digit with two; the first and the last tile have no badge.
 * The status icons share one size, so only the variant differs between them.
 */
const Marks = () => (
  <Variants
    variants={{
      'Icon tiles': (
        <Box horizontal style={{ gap: 16 }}>
          <IconTile iconName="ChecklistBoxed" label="Attendance" onPress={press} />
          <IconTile badgeCount={3} iconName="MessagesNew" label="Messages" onPress={press} />
          <IconTile badgeCount={10} iconName="PeopleFilled" label="Requests" onPress={press} />
          <IconTile disabled iconName="CalendarEmpty" label="Calendar" onPress={press} />
        </Box>
      ),
      'Status icons': (
        <Box horizontal style={{ gap: 16 }}>
          {variants.map(variant => (
            <StatusIcon key={variant} diameter={24} iconDiameter={14} name="Check" variant={variant} />
          ))}
        </Box>
      ),
    }}
  />
);

export const controlStories = moduleStories('Church management|Control', {
  Switches,
  Choices,
  'Tiles and marks': Marks,
});
