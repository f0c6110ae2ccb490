/*
 * Shows the radio list and the recurrence screen of the event form. The list gets its state from a
 * small wrapper, while the screen is placed inside a real ManageEventForm whose request is
 * replaced by a stub.
 */
import { useState } from 'react';
import { action } from '@/catalogue/engine/action';
import { ManageEventForm } from '@/hmt/events/form/ManageEventForm';
import { ManageEventRecurrenceScreen } from '@/hmt/events/manage/ManageEventRecurrenceScreen';
import { RadioList } from '@/hmt/events/manage/RadioList';
import { Box } from '@/hmt/kit/primitives/Box';
import { moduleStories } from './moduleStories';

const options = [
  { id: 'station', label: 'Only at the station', tooltip: { title: 'Stations', content: 'At the doors.' } },
  { id: 'phone', label: 'On the phone' },
  { id: 'never', label: 'Never', disabled: true },
];

/**
 * The first value must be the id of an option, or none would be selected at first.
 */
function Choice() {
  const [value, setValue] = useState('station');
  return (
    <Box padding>
      <RadioList onChange={setValue} options={options} value={value} />
    </Box>
  );
}

/**
 * The stub resolves at once with an empty object, so saving reaches no server.
 */
const RecurrenceEditor = () => (
  <ManageEventForm
    groupId={1}
    onFailure={action('Failure')}
    onSave={action('Save')}
    ownerId={1}
    performRequest={async () => ({})}
  >
    <ManageEventRecurrenceScreen />
  </ManageEventForm>
);

export const eventFormStories = moduleStories('Church management|Event form', {
  'Radio list': Choice,
  Recurrence: RecurrenceEditor,
});
