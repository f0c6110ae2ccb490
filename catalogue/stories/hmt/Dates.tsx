/*
 * Shows the date field in its modes and states. The field is controlled, so Field and
 * ClearableField each keep the value and hand it back on every change.
 */
import { type ComponentProps, useState } from 'react';
import { DateField, type DateValue } from '@/hmt/kit/dates/DateField';
import { moduleStories } from './moduleStories';
import { Variants } from './Variants';

/**
 * Takes initial out of the props, since it only seeds the state and is no prop of DateField. Later
 * changes to it have no effect.
 */
function Field({
  initial,
  ...props
}: { initial: DateValue } & Partial<Omit<ComponentProps<typeof DateField>, 'value' | 'onChange'>>) {
  const [value, setValue] = useState(initial);
  return <DateField variant="box" {...props} onChange={setValue} value={value} />;
}

/**
 * Emptying is up to the owner of the value, so onClear sets the state here.
 */
function ClearableField() {
  const [value, setValue] = useState<DateValue>('2031-12-31');
  return (
    <DateField
      label="Repeats until"
      onChange={setValue}
      onClear={() => setValue('')}
      placeholder="No end date"
      value={value}
      variant="box"
    />
  );
}

/**
 * The value of 2020 lies before the minimum, which is taken anew at each render, so that field
 * starts out of range.
 */
const Fields = () => (
  <Variants
    variants={{
      Date: <Field initial="2031-07-04" label="Start date" />,
      'Time, in quarter hours': (
        <Field initial="2031-07-04T18:30:00" label="Start time" minuteInterval={15} mode="time" />
      ),
      'Not before today': <Field initial="2020-01-01" label="Date" minimumDate={new Date()} />,
      'It can be emptied': <ClearableField />,
      'With an error': <Field hasError initial={null} isRequired label="Date" subtext="Date is required" />,
      'Read-only': <Field editable={false} initial="2031-07-04" label="Start date" />,
    }}
  />
);

export const dateStories = moduleStories('Church management|Date', { Fields });
