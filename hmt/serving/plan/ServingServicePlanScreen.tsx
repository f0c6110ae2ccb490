// The order of the service at which somebody serves, with its clock times.
import { useMemo } from 'react';
import type { ServicePlan } from '@/hmt/core/apiTypes/servingRecords';
import { useModuleExecute } from '@/hmt/core/entities/useModuleExecute';
import { Color } from '@/hmt/core/host/colors';
import { useModuleSelector } from '@/hmt/core/store/context';
import { OWN_OFFSET, toDateTime } from '@/hmt/kit/format/dates';
import { UnloadedScreen } from '@/hmt/kit/gate/UnloadedScreen';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { SectionList } from '@/hmt/kit/lists/SectionList';
import { useModal } from '@/hmt/kit/modal/useModal';
import { useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import {
  isItemPlaceholder,
  type PlanEntry,
  type PlannedItem,
  useServicePlanItemSections,
} from './planSections';
import { ServicePlanEntryCell } from './ServicePlanEntryCell';
import { ServicePlanItemDetailsModal } from './ServicePlanItemDetailsModal';
import { servingServicePlanModule } from './servicePlanModule';

export function ServingServicePlanScreen() {
  const servicePlanId = useNavigationParam('servicePlanId', 0);
  const start = useNavigationParam('start', '');
  const [{ status }, load] = useModuleExecute(servingServicePlanModule.getServicePlan, { servicePlanId });
  const plan = useModuleSelector(servingServicePlanModule.entitySelector(servicePlanId));
  if (!plan?.items) return <UnloadedScreen onRetry={() => void load()} status={status} title="Plan" />;
  return (
    <>
      <ScreenHeader title="Plan" />
      <ServicePlanView plan={plan} start={start} />
    </>
  );
}

export function ServicePlanView({ plan, start }: { plan: ServicePlan; start: string }) {
  const [serviceStart, zone] = useMemo(() => {
    const date = toDateTime(start, OWN_OFFSET);
    return [date.toJSDate(), date.zoneName ?? undefined];
  }, [start]);
  const sections = useServicePlanItemSections(plan, serviceStart);
  const { render, open } = useModal(ServicePlanItemDetailsModal);
  const cellProps = useMemo(
    () => ({ serviceStart, zone, onItemPress: (item: PlannedItem) => void open({ item }) }),
    [serviceStart, zone, open],
  );
  return (
    <>
      <Box
        alignItems="center"
        backgroundColor={Color.cardBackground}
        borderBottom
        padding
        testID="servicePlanTitle"
      >
        <KitText accessibilityRole="header" align="center" type="text6">
          {plan.name}
        </KitText>
        {plan.subtitle !== '' && (
          <KitText align="center" color={Color.secondaryText} type="text9">
            {plan.subtitle}
          </KitText>
        )}
      </Box>
      <SectionList
        cellComponent={ServicePlanEntryCell}
        cellProps={cellProps}
        keyExtractor={getEntryKey}
        renderSeparator={null}
        sections={sections}
        style={listStyle}
        variant="minimal"
      />
      {render()}
    </>
  );
}

const listStyle = { paddingTop: 16 };

const getEntryKey = (entry: PlanEntry) => (isItemPlaceholder(entry) ? entry.type : 'group');
