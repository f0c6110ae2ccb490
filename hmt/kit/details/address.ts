// Postal addresses as the church-management API has them.
import type { AddressRecord } from '@/hmt/core/apiTypes/records';

export type Address = { [Field in keyof AddressRecord]?: string | number | null };

const emptyAddress: Required<Address> = {
  name: '',
  street: '',
  city: '',
  state: '',
  zip: '',
  countryIso: '',
  longitude: '',
  latitude: '',
};

/** Fills the fields that are missing with empty texts. */
export const compileAddress = (partial: Address): Required<Address> => ({ ...emptyAddress, ...partial });

const hasValue = (value: unknown) => value !== undefined && value !== null && value !== '';

/** Whether nothing of it would be shown: the country and the coordinates alone aren't. */
export const isEmptyAddress = (address: Address | null | undefined): boolean =>
  !address || ![address.name, address.street, address.city, address.state, address.zip].some(hasValue);

/** Leaves out absent and empty parts. */
export const filterJoin = (separator: string, parts: readonly unknown[]): string =>
  parts.filter(hasValue).join(separator);

export interface AddressParts {
  name?: string;
  /** The street. */
  firstLine: string;
  /** Such as "Lunenburg, NS B0J 2C0". */
  secondLine: string;
}

/** A location's own name replaces the address's, even if it is empty. */
export function formatAddressParts(
  { name, street, city, state, zip }: Address,
  locationName?: string | null,
): AddressParts {
  return {
    name: locationName ?? (name as string | null) ?? undefined,
    firstLine: filterJoin('', [street]),
    secondLine: filterJoin(' ', [filterJoin(', ', [city, state]), zip]),
  };
}
