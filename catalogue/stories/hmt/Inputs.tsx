/*
 * Shows text fields, phone inputs and picker fields in their different looks. The text and picker
 * fields take their value from outside, so small wrappers hold it in React state and make them
 * usable in the catalogue. The phone input gets at most an initial value and reports its changes
 * through a callback. Only the text and phone stories are given answers for requests; the picker
 * fields work on a fixed list of days.
 */
import { type ComponentProps, useState } from 'react';
import { action } from '@/catalogue/engine/action';
import { InputLabelRow } from '@/hmt/kit/inputs/InputLabelRow';
import { PhoneNumberInput } from '@/hmt/kit/inputs/phone/PhoneNumberInput';
import { TextField, type TextFieldOptions } from '@/hmt/kit/inputs/TextField';
import { useTextInputRef } from '@/hmt/kit/inputs/textInputRef';
import { PickerField } from '@/hmt/kit/pickers/PickerField';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { answerReferenceLists } from './answers';
import { moduleStories } from './moduleStories';
import { Variants } from './Variants';

/**
 * The initial text only seeds the state, so changing the prop later has no effect on a mounted
 * field. The state's value and setter come after the spread and therefore can't be overridden by a
 * caller.
 */
function Field({ initial = '', ...props }: TextFieldOptions & { initial?: string }) {
  const [value, setValue] = useState(initial);
  return <TextField {...props} onChangeText={setValue} value={value} />;
}

/**
 * One ref joins the two fields: the first gets it as nextField and the second as inputRef, so the
 * first can reach the second. The second has no visible label and needs its accessibilityLabel to
 * be told apart.
 */
function Names() {
  const lastName = useTextInputRef();
  return (
    <>
      <Field label="Name" nextField={lastName} placeholder="First name..." variant="borderTop" />
      <Field
        accessibilityLabel="Last name"
        inputRef={lastName}
        placeholder="Last name..."
        variant="borderBottom"
      />
    </>
  );
}

/**
 * Each entry has its own Field and thus its own text, so typing in one leaves the others alone.
 * The error in the box is set by a prop and stays there whatever is typed.
 */
const TextFields = () => (
  <Variants
    isWide
    variants={{
      'From edge to edge': <Field isRequired label="Subject" placeholder="Add a subject..." />,
      'Joined fields': <Names />,
      'With a limit': (
        <Field initial="Choir supper" label="Title" maxLength={50} subtext="Shown in the calendar" />
      ),
      'In a box, with an error': (
        <Box paddingHorizontal>
          <Field hasError isRequired label="Event name" subtext="Event name is required" variant="box" />
        </Box>
      ),
      'Read-only': (
        <Box paddingHorizontal>
          <Field editable={false} initial="Breakwater Table" isRequired label="Group" variant="box" />
        </Box>
      ),
      'Flat, and read-only': (
        <Box paddingHorizontal style={{ gap: 16 }}>
          <Field initial="Ruth" label="First name" variant="flat" />
          <Field editable={false} initial="Oickle" label="Last name" variant="flat" />
        </Box>
      ),
      'With content at its ends': (
        <Field
          accessibilityLabel="Amount"
          leftContent={<KitText>$</KitText>}
          placeholder="0"
          rightContent={
            <IconButton accessibilityLabel="Clear" name="Close" onPress={action('Clear')} fill="grey" />
          }
        />
      ),
    }}
  />
);

/**
 * Nine lines of 25 characters, line break included, make 225. That is long enough to show growth
 * and still below the limit of 500 in the "Long text" field.
 */
const message = 'Bring a cup and a chair.\n'.repeat(9);

const MultilineFields = () => (
  <Variants
    isWide
    variants={{
      'Grows with its text': <Field label="Message" multiline placeholder="Start typing..." />,
      'Higher from the start': (
        <Field label="Notes" minHeight={120} multiline placeholder="Start typing..." />
      ),
      'Long text': <Field initial={message} label="Description" maxLength={500} multiline />,
    }}
  />
);

/**
 * The second input starts with a number in international form, with a plus sign and country code,
 * so that a foreign country can be shown from the start.
 */
const PhoneInputs = () => (
  <Variants
    variants={{
      Empty: (
        <PhoneNumberInput label="Mobile number" onChange={action('Number')} testID="empty" variant="box" />
      ),
      'From another country': (
        <PhoneNumberInput initialValue="+442079460958" label="Mobile number" testID="british" variant="box" />
      ),
    }}
  />
);

export const inputStories = moduleStories(
  'Church management|Input',
  { Text: TextFields, 'Several lines': MultilineFields, Phone: PhoneInputs },
  { answer: answerReferenceLists },
);

/**
 * Ids are positions, from 0 for Monday to 4 for Friday.
 */
const days = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'].map((label, id) => ({ id, label }));

/**
 * The type leaves out value and onChange because the wrapper owns them, and makes the rest
 * optional. Items and label stand before the spread and are mere defaults, while the handler and
 * the value stand after it. The day starts as null, not 0, since 0 would mean Monday.
 */
function DayPicker(props: Partial<Omit<ComponentProps<typeof PickerField<number>>, 'value' | 'onChange'>>) {
  const [day, setDay] = useState<number | null>(null);
  return <PickerField items={days} label="Day" {...props} onChange={setDay} value={day} />;
}

/**
 * Starts with ids 0 and 3, which are Monday and Thursday. With allowMultiple the value is an
 * array, so this can't share DayPicker's state of a single number or null.
 */
function DaysPicker() {
  const [chosen, setChosen] = useState([0, 3]);
  return (
    <PickerField
      allowMultiple
      items={days}
      label="When?"
      onChange={setChosen}
      requireSelection
      value={chosen}
      variant="box"
    />
  );
}

/**
 * The picker with "A look of its own" passes a function as its child, which gets the chosen item,
 * not its id. Monday is therefore an object and passes the test although its id is 0. The array
 * check narrows the type, as the same component can also hold several choices.
 */
const PickerFields = () => (
  <Variants
    variants={{
      'In a box': <DayPicker isRequired pickerPrompt="When do you meet?" variant="box" />,
      'With an error': <DayPicker hasError isRequired subtext="Day is required" variant="box" />,
      'Several choices': <DaysPicker />,
      'Read-only': <DayPicker editable={false} isRequired variant="box" />,
      'As a row': <DayPicker />,
      'As a required row': <DayPicker isRequired />,
      'A look of its own': (
        <DayPicker>
          {day => <KitText>{Array.isArray(day) || !day ? 'Choose a day' : day.label}</KitText>}
        </DayPicker>
      ),
      'A label and its value': <InputLabelRow leftText="Campus" rightText="Harbour" />,
    }}
  />
);

export const pickerFieldStories = moduleStories('Church management|Picker field', {
  'All looks': PickerFields,
});
