/*
 * Shows one list picker in three ways: a single choice, several choices and a long list. Each
 * story keeps the value in its own state and hands it back to the picker.
 */
import { useState } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { PickerItems } from '@/hmt/kit/pickers/PickerItems';
import { Box } from '@/hmt/kit/primitives/Box';
import { moduleStories } from './moduleStories';

/**
 * Section headers share the id space with the choices, so they take negative ids and can't be
 * mistaken for a value.
 */
const carriers = [
  { id: -1, label: 'Canada', isSectionHeader: true },
  { id: 1, label: 'Northern Mobile' },
  {
    id: 2,
    label: 'Harbour Wireless',
    tooltip: { title: 'Harbour Wireless', content: 'Messages can take a few minutes.' },
  },
  { id: -2, label: 'United States', isSectionHeader: true },
  { id: 3, label: 'Bay Cellular' },
];

/**
 * Sixty years, from 1970 to 2029, each with the year itself as its id.
 */
const years = Array.from({ length: 60 }, (_, index) => ({ id: 1970 + index, label: String(1970 + index) }));

function One() {
  const [value, setValue] = useState(2);
  return (
    <Box backgroundColor={Color.cardBackground}>
      <PickerItems items={carriers} onChange={setValue} value={value} />
    </Box>
  );
}

function Several() {
  const [value, setValue] = useState([1]);
  return (
    <Box backgroundColor={Color.cardBackground}>
      <PickerItems allowMultiple items={carriers} onChange={setValue} requireSelection value={value} />
    </Box>
  );
}

function Long() {
  // Sits at index 22 of the years, well below the top of the list.
  const [value, setValue] = useState(1992);
  return (
    <Box backgroundColor={Color.cardBackground}>
      <PickerItems items={years} onChange={setValue} value={value} />
    </Box>
  );
}

export const pickerStories = moduleStories('Church management|Picker', {
  'One choice': One,
  'Several choices': Several,
  'Long list': Long,
});
