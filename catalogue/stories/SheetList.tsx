import { type ComponentProps, type ComponentType, useState } from 'react';
import { SheetList } from '@/app/design/lists/SheetList';
import { Colors } from '@/app/design/tokens/colors';
import { action } from '@/catalogue/engine/action';
import { countriesFixture } from '@/catalogue/fixtures/countries';
import { CustomColors } from '@/catalogue/support/CustomColors';

const story =
  (changes: Partial<ComponentProps<typeof SheetList>>): ComponentType =>
  () => (
    <SheetList
      isOpen
      color={CustomColors.TENANT_GREEN}
      title="Choose your country"
      options={countriesFixture}
      selectedOption="US"
      onDone={action('press onDone')}
      onSelect={action('selected option')}
      {...changes}
    />
  );

export const sheetListStories = {
  Normal: story({}),
  'No Title': story({ title: undefined }),
  'No Done': story({ onDone: undefined }),
  'No Header': story({ title: undefined, onDone: undefined }),
  Color: story({ color: Colors.RED }),
};

const all = Array.from({ length: 250 }, (_, index) => ({ value: `${index}`, label: `Country ${index + 1}` }));

/** As many countries as there are: only those in view exist. */
export const LongSheetList = () => {
  const [selected, select] = useState('1');
  return (
    <SheetList
      isOpen
      color={CustomColors.TENANT_GREEN}
      title="Choose your country"
      options={all}
      selectedOption={selected}
      onSelect={select}
      onDone={action('press onDone')}
    />
  );
};
