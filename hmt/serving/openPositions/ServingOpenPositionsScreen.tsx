// The open positions, by month.
import { useMemo } from 'react';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { formatDate, OWN_OFFSET } from '@/hmt/kit/format/dates';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { SectionList } from '@/hmt/kit/lists/SectionList';
import { getSectionListSections } from '@/hmt/kit/lists/sections';
import { PillBar } from '@/hmt/kit/press/PillBar';
import { FamilyFilterPill } from '@/hmt/serving/list/FamilyFilterPill';
import { OpenPositionCell } from './OpenPositionCell';
import { useOpenPositions } from './useOpenPositions';

export function ServingOpenPositionsScreen() {
  const { positions, meta, getData } = useOpenPositions();
  const sections = useMemo(
    () =>
      getSectionListSections(
        positions,
        ({ eventPosition }) => formatDate(eventPosition.start, 'MMMM yyyy', OWN_OFFSET),
        ({ id }) => id,
      ),
    [positions],
  );
  return (
    <>
      <ScreenHeader title="Open Positions" />
      <PillBar>
        <FamilyFilterPill />
      </PillBar>
      <SectionList
        cellComponent={OpenPositionCell}
        getData={getData}
        meta={meta}
        renderEmpty={renderEmpty}
        sections={sections}
        variant="minimal"
      />
    </>
  );
}

const renderEmpty = () => (
  <EmptyState
    icon="WarningTriangleFilled"
    iconDiameter={56}
    title="There are currently no open positions available."
  />
);
