// A schedule's events side by side, each with its teams.
import { useRef, useState } from 'react';
import type { ScheduleEvent } from '@/hmt/core/apiTypes/servingRecords';
import { useModuleExecute } from '@/hmt/core/entities/useModuleExecute';
import { useModuleSelector } from '@/hmt/core/store/context';
import { HorizontalPager, type HorizontalPagerHandle } from '@/hmt/kit/display/HorizontalPager';
import { useDelayRender } from '@/hmt/kit/feedback/useDelayRender';
import { UnloadedScreen } from '@/hmt/kit/gate/UnloadedScreen';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { Box } from '@/hmt/kit/primitives/Box';
import { getHiddenProps } from '@/hmt/kit/primitives/hidden';
import { useLayout } from '@/lib/hooks/useLayout';
import { ScheduleEventHeader } from './ScheduleEventHeader';
import { ScheduleEventPage } from './ScheduleEventPage';
import { servingScheduleModule } from './servingScheduleModule';

export function ServingScheduleScreen() {
  const id = useNavigationParam('scheduleId', 0);
  const [{ status }, load] = useModuleExecute(servingScheduleModule.getSchedule, { id });
  const schedule = useModuleSelector(servingScheduleModule.entitySelector(id));
  if (!schedule) return <UnloadedScreen onRetry={() => void load()} status={status} title="Schedule" />;
  return (
    <>
      <ScreenHeader title={schedule.name || 'Schedule'} />
      <ScheduleEvents events={schedule.events} />
    </>
  );
}

/** The first page is there sooner without the others. */
const OTHER_PAGES_DELAY_MS = 500;

function ScheduleEvents({ events }: { events: readonly ScheduleEvent[] }) {
  const pager = useRef<HorizontalPagerHandle>(null);
  const [index, setIndex] = useState(0);
  const [{ width }, onLayout] = useLayout(false);
  const hasOtherPages = useDelayRender(OTHER_PAGES_DELAY_MS);
  return (
    <>
      <ScheduleEventHeader
        events={events}
        index={index}
        onBack={() => pager.current?.decrementIndex()}
        onForward={() => pager.current?.incrementIndex()}
      />
      <Box flex onLayout={onLayout} testID="schedulePages">
        {width > 0 && (
          <HorizontalPager onIndexChange={setIndex} ref={pager} width={width}>
            {events.map((event, page) => (
              <Box flex key={event.id} {...getHiddenProps(page !== index)}>
                {(page === index || hasOtherPages) && <ScheduleEventPage event={event} />}
              </Box>
            ))}
          </HorizontalPager>
        )}
      </Box>
    </>
  );
}
