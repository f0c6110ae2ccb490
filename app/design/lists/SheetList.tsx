import { type SheetProps, SlidingSheet } from '@/app/design/sheets/SlidingSheet';
import { sheetContentStyle } from '@/app/design/sheets/sheetContent';
import { type PickerProps, PickerSelect } from './PickerSelect';

interface Props extends SheetProps, Omit<PickerProps, 'onSelect'> {
  /** A choice doesn't close the sheet: the caller does. */
  onSelect?: PickerProps['onSelect'];
  scrollEnabled?: boolean;
}

/** A picker in a sheet. */
export const SheetList = ({
  options,
  selectedOption,
  onSelect = () => {},
  scrollEnabled = true,
  ...sheet
}: Props) => (
  <SlidingSheet {...sheet}>
    <PickerSelect
      options={options}
      selectedOption={selectedOption}
      onSelect={onSelect}
      color={sheet.color}
      contentContainerStyle={sheetContentStyle}
      scrollEnabled={scrollEnabled}
    />
  </SlidingSheet>
);
