import { createContext, useContext } from 'react';
import { IndividualServingPreference } from '@/hmt/core/apiTypes/serving';
import type { IndividualServingPreferences } from '@/hmt/core/apiTypes/servingRecords';
import { noop } from '@/lib/noop';

export type Availability = Pick<IndividualServingPreferences, 'preference' | 'preferenceType'>;

interface AvailabilityContext {
  currentPreferences: Availability;
  onPreferencesChange(
    preference: Availability['preference'],
    preferenceType: Availability['preferenceType'],
  ): void;
}

/** What the rows of the availability editor show and change. */
const IndividualServingAvailabilityContext = createContext<AvailabilityContext>({
  currentPreferences: { preference: null, preferenceType: IndividualServingPreference.Unlimited },
  onPreferencesChange: noop,
});

export const IndividualServingAvailabilityContextProvider = IndividualServingAvailabilityContext.Provider;
export const useIndividualServingAvailabilityContext = () => useContext(IndividualServingAvailabilityContext);
