// Options for pickers: the translated names of the server's codes.
import type { ValueOf } from './enumeration';
import { IndividualGender } from './individuals';
import { type Translate, translateToEnglish } from './localization';

export const Country = { 'United States': 'US', Canada: 'CA', Australia: 'AU' } as const;
export type Country = ValueOf<typeof Country>;

/** The record with `change(key)` in place of each key. */
export const mapKeys = <Value>(
  record: Readonly<Record<string, Value>>,
  change: (key: string) => string,
): Record<string, Value> =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [change(key), value]));

/** Localization keys to codes, in the order in which a picker lists them. */
const statesOf = (country: string, codes: string) =>
  Object.fromEntries(codes.split(' ').map(code => [`state.${country}.${code.toLowerCase()}`, code]));

const stateTables: Record<string, Record<string, string> | undefined> = {
  AU: statesOf('au', 'NSW QLD SA TAS VIC WA ACT NT'),
  CA: statesOf('ca', 'AB BC LB MB NB NF NS NU NW ON PE QC SK YU'),
};
const usStates = statesOf(
  'us',
  'AL AK AS AZ AR CA CO CT DE DC FM FL GA GU HI ID IL IN IA KS KY LA ME MH MD MA MI MN MS MO MT NE NV NH NJ NM ' +
    'NY NC ND MP OH OK OR PW PA PR RI SC SD TN TX UT VT VI VA WA WV WI WY',
);

/** The country's state codes by name. Countries that aren't listed get those of the United States. */
export const getStatesForCountry = (country?: string | null, translate: Translate = translateToEnglish) =>
  mapKeys(stateTables[country ?? ''] ?? usStates, translate);

const stateTitles: Record<string, string | undefined> = { AU: 'state_territory', CA: 'province' };

export const getStateTitle = (country?: string | null, translate: Translate = translateToEnglish) =>
  translate(`state_title.${stateTitles[country ?? ''] ?? 'state'}`);

const cityTitles: Record<string, string | undefined> = { AU: 'Suburb', CA: 'Municipality' };

export const getCityTitle = (country?: string | null) => cityTitles[country ?? ''] ?? 'City';

/** The codes by their translated names; the keys are the names of the codes in lower case. */
const translated =
  <Code extends string>(key: string, enumeration: Readonly<Record<string, Code>>) =>
  (translate: Translate = translateToEnglish): Record<string, Code> =>
    Object.fromEntries(
      Object.values(enumeration).map(code => [
        translate(`individual_enum.${key}.${code.toLowerCase()}`),
        code,
      ]),
    );

export const getIndividualGenders = translated('gender', IndividualGender);
