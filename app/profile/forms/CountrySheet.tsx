// The bottom sheet in which a form's country is chosen.
import { SheetList } from '@/app/design/lists/SheetList';
import { type Countries, mapCountryOptions } from './countries';

interface Props {
  color: string;
  countries: Countries;
  isOpen: boolean;
  /** An alpha-3 code. */
  country: string;
  onSelect(country: string): void;
  /** Also called after a choice. */
  onClose(): void;
}

export function CountrySheet({ color, countries, isOpen, country, onSelect, onClose }: Props) {
  return (
    <SheetList
      color={color}
      doneText="Close"
      isOpen={isOpen}
      onDone={onClose}
      onSelect={chosen => {
        onSelect(chosen);
        onClose();
      }}
      options={mapCountryOptions(countries)}
      selectedOption={country}
      title="Choose your country"
    />
  );
}
