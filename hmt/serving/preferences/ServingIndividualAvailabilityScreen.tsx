// How often somebody can serve. Each choice is saved by itself.
import { useState } from 'react';
import { servingAnalytics } from '@/hmt/core/analytics';
import type { IndividualServingPreferences } from '@/hmt/core/apiTypes/servingRecords';
import { ApiStatus } from '@/hmt/core/entities/status';
import { useModuleSelector } from '@/hmt/core/store/context';
import { UnloadedScreen } from '@/hmt/kit/gate/UnloadedScreen';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { Box } from '@/hmt/kit/primitives/Box';
import { ScreenScrollView } from '@/hmt/kit/primitives/ScreenScrollView';
import { CardSection } from '@/hmt/serving/components/CardSection';
import { individualServingPreferencesModule } from '@/hmt/serving/model/preferenceModules';
import { individualServingAvailabilityWeekRange } from '@/hmt/serving/model/servingAvailability';
import { UnlimitedAvailabilityCell, WeeksOfMonthCell, WeeksPerMonthCell } from './AvailabilityChoiceCell';
import { type Availability, IndividualServingAvailabilityContextProvider } from './availabilityContext';
import { useSavePreferences } from './useSavePreferences';

export function ServingIndividualAvailabilityScreen() {
  const individualId = useNavigationParam('individualId', 0);
  const stored = useModuleSelector(individualServingPreferencesModule.entitySelector(individualId));
  return stored ? (
    <Choices stored={stored} />
  ) : (
    <UnloadedScreen status={ApiStatus.Loading} title="Availability" />
  );
}

const pick = ({ preference, preferenceType }: IndividualServingPreferences): Availability => ({
  preference,
  preferenceType,
});

function Choices({ stored }: { stored: IndividualServingPreferences }) {
  const { individualId } = stored;
  const [chosen, setChosen] = useState<Availability>();
  // An earlier visit's choice may still be on its way to the server, so the stored one is followed.
  const currentPreferences = chosen ?? pick(stored);
  const save = useSavePreferences(individualId, {
    showStored: () => setChosen(undefined),
    isDebounced: true,
  });
  const onPreferencesChange = (
    preference: Availability['preference'],
    preferenceType: Availability['preferenceType'],
  ) => {
    setChosen({ preference, preferenceType });
    servingAnalytics.sendEvent('AvailabilityUpdated', individualId);
    save({ preference, preferenceType });
  };
  return (
    <IndividualServingAvailabilityContextProvider value={{ currentPreferences, onPreferencesChange }}>
      <ScreenHeader title="Availability" />
      <ScreenScrollView padBottom>
        <Box accessibilityRole="radiogroup">
          <CardSection>
            <UnlimitedAvailabilityCell />
            {individualServingAvailabilityWeekRange.map(weeks => (
              <WeeksPerMonthCell key={weeks} weeks={weeks} />
            ))}
          </CardSection>
          <CardSection>
            <WeeksOfMonthCell />
          </CardSection>
        </Box>
      </ScreenScrollView>
    </IndividualServingAvailabilityContextProvider>
  );
}
