import { Color } from '@/hmt/core/host/colors';
import { Cell, type CellProps } from '@/hmt/kit/cells/Cell';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { ServingRoute } from '@/hmt/serving/routes';

/** A row that leads to more about an assignment. */
export const LinkCell = (cell: Pick<CellProps, 'onPress' | 'text'>) => (
  <Cell
    activeType="opacity"
    rightIconColor={Color.primary}
    showRightChevron
    textColor={Color.primary}
    textType="text10"
    {...cell}
  />
);

export const ScheduleCell = ({ scheduleId }: { scheduleId: number }) => (
  <LinkCell onPress={useRoute(ServingRoute.Schedule, { scheduleId })} text="View Schedule" />
);
