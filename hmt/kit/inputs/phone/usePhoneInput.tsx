// The entry of a phone number: the national one of a chosen country, or an international one with a "+".
import {
  type CountryCode,
  isSupportedCountry,
  type PhoneNumber,
  parsePhoneNumberFromString,
} from 'libphonenumber-js/min';
import { useRef, useState } from 'react';
import { useChurchMeta } from '@/hmt/core/records/churchMeta';
import { useCurrentUserCampusId } from '@/hmt/core/records/currentUser';
import { CountryButton } from './CountryButton';

/**
 * Gets the number in the form "+19025550141", or what was typed while that isn't a number yet. It isn't typed if only
 * the country was changed.
 */
export type PhoneChangeHandler = (number: string, isTyped: boolean) => void;

interface Options {
  /** Read once. */
  initialValue?: string | null;
  onChange?: PhoneChangeHandler;
  testID?: string;
}

const toValue = (text: string, parsed?: PhoneNumber) => {
  if (!parsed) return text.trim();
  return parsed.ext ? `${parsed.number} ext. ${parsed.ext}` : parsed.number;
};

export function usePhoneInput({ initialValue, onChange, testID }: Options) {
  const homeCountry = useHomeCountry();
  const [initialText] = useState(initialValue ?? '');
  const [start] = useState(() => {
    const parsed = parsePhoneNumberFromString(initialText, homeCountry);
    const number = toValue(initialText, parsed);
    return { text: parsed?.formatNational() ?? initialText, country: parsed?.country, number };
  });
  const [chosenCountry, setChosenCountry] = useState(start.country);
  const country = chosenCountry ?? homeCountry;
  // A form checks the number before the next render.
  const entered = useRef<{ text: string; country?: CountryCode }>(start);

  const change = (text: string, within: CountryCode, isTyped: boolean) => {
    const parsed = parsePhoneNumberFromString(text, within);
    // From now on the campus, which may not be loaded yet, no longer decides.
    entered.current = { text, country: parsed?.country ?? within };
    setChosenCountry(entered.current.country);
    // A number that is changed back is as it was stored, such as without its area code.
    const number = toValue(text, parsed);
    onChange?.(number === start.number ? initialText : number, isTyped);
  };

  return {
    countryPicker: (
      <CountryButton
        country={country}
        onChange={next => change(entered.current.text, next, false)}
        testID={testID}
      />
    ),
    onChangeText: (text: string) => change(text, country, true),
    defaultValue: start.text,
    isEmpty: () => entered.current.text.trim() === '',
    isValid() {
      const { text, country: within = homeCountry } = entered.current;
      return parsePhoneNumberFromString(text, within)?.isValid() ?? false;
    },
  };
}

/** The country of the user's campus. */
function useHomeCountry(): CountryCode {
  const campusId = useCurrentUserCampusId();
  const country = useChurchMeta('campuses').find(({ id }) => id === campusId)?.country ?? '';
  return isSupportedCountry(country) ? country : 'US';
}
