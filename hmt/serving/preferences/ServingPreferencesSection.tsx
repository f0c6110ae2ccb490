import { useState } from 'react';
import { servingAnalytics } from '@/hmt/core/analytics';
import { useModuleExecute } from '@/hmt/core/entities/useModuleExecute';
import { Color } from '@/hmt/core/host/colors';
import { useModuleSelector } from '@/hmt/core/store/context';
import { Cell } from '@/hmt/kit/cells/Cell';
import { SwitchCell } from '@/hmt/kit/controls/SwitchCell';
import { ApiStatusGate } from '@/hmt/kit/gate/ApiStatusGate';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { CardSection } from '@/hmt/serving/components/CardSection';
import { individualServingPreferencesModule } from '@/hmt/serving/model/preferenceModules';
import { getServingAvailabilityLabel } from '@/hmt/serving/model/servingAvailability';
import { ServingRoute } from '@/hmt/serving/routes';
import { useSavePreferences } from './useSavePreferences';

interface Props {
  individualId: number;
}

const { entitySelector, get } = individualServingPreferencesModule;

/** How often somebody serves, and whether with their family. */
export function ServingPreferencesSection({ individualId }: Props) {
  const [{ status }, load] = useModuleExecute(get, { id: individualId });
  const preferences = useModuleSelector(entitySelector(individualId));
  return (
    // As high as with its two rows, so that nothing below it moves.
    <CardSection justifyContent="center" minHeight={114}>
      {preferences ? (
        <>
          <ServeWithFamilySwitch individualId={individualId} serveWithFamily={preferences.serveWithFamily} />
          <Divider isInset />
          <ServingAvailabilityCell individualId={individualId} />
        </>
      ) : (
        <ApiStatusGate onRetry={load} status={status}>
          {null}
        </ApiStatusGate>
      )}
    </CardSection>
  );
}

/** Shows a change at once, and keeps it whatever is loaded later. */
export function ServeWithFamilySwitch({
  individualId,
  serveWithFamily,
}: Props & { serveWithFamily: boolean }) {
  const [isOn, setIsOn] = useState(serveWithFamily);
  const save = useSavePreferences(individualId, {
    showStored: stored => setIsOn(stored.serveWithFamily),
    onSend: change =>
      servingAnalytics.sendEvent('ServeWithFamilyToggled', individualId, {
        State: String(change.serveWithFamily),
      }),
  });
  return (
    <SwitchCell
      hideBorder
      on={isOn}
      onChange={on => {
        setIsOn(on);
        save({ serveWithFamily: on });
      }}
      testID="serveWithFamily"
      text="Prefers to serve with family members"
    />
  );
}

export function ServingAvailabilityCell({ individualId }: Props) {
  const preferences = useModuleSelector(entitySelector(individualId));
  const open = useRoute(ServingRoute.IndividualAvailability, { individualId });
  return (
    <Cell
      activeType="opacity"
      onPress={open}
      rightText={getServingAvailabilityLabel(preferences?.preference ?? null, preferences?.preferenceType)}
      rightTextColor={Color.secondaryText}
      rightTextType="text10"
      showRightChevron
      size="md"
      text="Availability"
      textType="text10"
    />
  );
}
