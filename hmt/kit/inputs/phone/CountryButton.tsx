import { type CountryCode, getCountryCallingCode, isSupportedCountry } from 'libphonenumber-js/min';
import { Color } from '@/hmt/core/host/colors';
import { useColorSchemeValue } from '@/hmt/core/host/theme';
import { useChurchMeta } from '@/hmt/core/records/churchMeta';
import type { PickerItem } from '@/hmt/kit/cells/PickerItemRow';
import { useModal } from '@/hmt/kit/modal/useModal';
import { PickerModal, type PickerModalProps } from '@/hmt/kit/pickers/PickerModal';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { KitText } from '@/hmt/kit/primitives/KitText';

interface Props {
  country: CountryCode;
  onChange(country: CountryCode): void;
  testID?: string;
}

/** Shows a country with its calling code, and opens the list of them. */
export function CountryButton({ country, onChange, testID = '' }: Props) {
  const { render, open } = useModal<PickerModalProps<CountryCode>>(PickerModal);
  const color = useColorSchemeValue(Color.primaryText, Color.secondaryText);
  const countries = useChurchMeta('countries').flatMap(
    ({ isoCode, displayName }): PickerItem<CountryCode>[] =>
      isSupportedCountry(isoCode)
        ? [{ id: isoCode, label: `${displayName} (+${getCountryCallingCode(isoCode)})` }]
        : [],
  );
  const text = `${country} +${getCountryCallingCode(country)}`;
  return (
    <>
      <Touchable
        accessibilityLabel={`Country: ${text}`}
        activeType="opacity"
        alignItems="center"
        // They may not be loaded. A number of another country can still be typed with its "+".
        disabled={countries.length === 0}
        horizontal
        onPress={() => void open()}
        testID={`${testID}Country`}
      >
        <KitText color={color}>{text}</KitText>
        <IconButton diameter={14} fill={color} name="ChevronDown" touchableProps={{ marginLeft: 'xs' }} />
      </Touchable>
      {render({ items: countries, label: 'Country', onChange, testID: `${testID}Countries`, value: country })}
    </>
  );
}
