import { parsePhoneNumberFromString } from 'libphonenumber-js/min';

const NORTH_AMERICA = '1';

/** Formats stored phone numbers: `Phone.from(number).formatForDisplay()`. */
export const Phone = {
  from: (number: string) => ({
    /** "(902) 555-0141", or with the country's code for other countries. A text that is no number stays as it is. */
    formatForDisplay(): string {
      const phone = parsePhoneNumberFromString(number, 'US');
      if (!phone) return number;
      return phone.countryCallingCode === NORTH_AMERICA
        ? phone.formatNational()
        : phone.formatInternational();
    },
  }),
};
