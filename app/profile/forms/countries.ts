// The countries that a mobile number or a mailing address can be in.
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { getSupportedCountries } from '@/app/services/identity/auth';
import { loadSupportedCountries } from '@/app/services/identity/authActions';
import type { SupportedCountry } from '@/app/services/identity/types';
import { useMount } from '@/lib/hooks/useMount';

/** By alpha-3 code, in the identity service's order. */
export type Countries = Record<string, SupportedCountry>;

const noCountries: Countries = {};

/** Empty until they are loaded. Asks for them once if start-up couldn't. */
export function useSupportedCountries(): Countries {
  const dispatch = useAppDispatch();
  const countries = useAppSelector(getSupportedCountries) ?? noCountries;
  useMount(() => {
    if (Object.keys(countries).length === 0) dispatch(loadSupportedCountries());
  });
  return countries;
}

export const mapCountryOptions = (countries: Countries) =>
  Object.values(countries).map(({ name, alpha2, alpha3 }) => ({
    label: name,
    extraLabel: alpha2,
    value: alpha3,
  }));

/** The alpha-2 code, or the given code if the country isn't supported. */
export const getCountryLabel = (countries: Countries, code: string | null | undefined) =>
  code ? countries[code]?.alpha2 || code : '';
