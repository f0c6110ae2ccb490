// How many people came, and the way to say who. Shown only if the group met.
import { useEffect } from 'react';
import { EventAttendanceStatus } from '@/hmt/core/apiTypes/events';
import { MAX_ENTRIES } from '@/hmt/core/entities/getAllModulePages';
import { ApiStatus } from '@/hmt/core/entities/status';
import { Color } from '@/hmt/core/host/colors';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { GroupRoute } from '@/hmt/groups/routes';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { Cell } from '@/hmt/kit/cells/Cell';
import { FailureView } from '@/hmt/kit/gate/FailureView';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { Box } from '@/hmt/kit/primitives/Box';
import { Collapsible } from '@/hmt/kit/primitives/Collapsible';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { getHiddenProps } from '@/hmt/kit/primitives/hidden';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';
import { attendanceIndividualModule } from './attendanceIndividualModule';
import { attendanceSelectors } from './attendanceSlice';
import { fetchInitialCandidates, loadAttendees, splitSummaryId } from './attendanceThunks';

const { getAttendanceCandidates } = attendanceIndividualModule;

interface Props {
  /** The id of the occurrence's summary. */
  id: string;
}

export function AttendedPeopleCard({ id }: Props) {
  const status = useModuleSelector(attendanceSelectors.getValue('status'));
  const attendees = useModuleSelector(attendanceSelectors.getValue('attendees'));
  const candidates = useModuleSelector(getAttendanceCandidates.metaSelector(splitSummaryId(id)));
  const dispatch = useModuleDispatch();
  useEffect(() => void dispatch(fetchInitialCandidates, id), [dispatch, id]);

  const isLoading = attendees === 'loading' || candidates.status === ApiStatus.Loading;
  // The candidates of an earlier visit will do.
  const hasNoCandidates = candidates.status === ApiStatus.Failure && candidates.paging.page === 0;
  const retry = () => {
    if (attendees === 'failed') void dispatch(loadAttendees, id);
    if (hasNoCandidates) dispatch(fetchInitialCandidates, id);
  };

  const renderContent = () => {
    if (attendees === 'tooMany' || candidates.paging.total > MAX_ENTRIES) return <TooManyPeople />;
    if (attendees === 'failed' || hasNoCandidates) return <FailureView onRetry={retry} />;
    return <AttendedPeople id={id} />;
  };
  return (
    <Collapsible isVisible={status === EventAttendanceStatus.Met} paddingTop="lg">
      <Box backgroundColor={Color.cardBackground} borderVertical>
        <Box opacity={isLoading ? 0 : 1} {...getHiddenProps(isLoading)}>
          {renderContent()}
        </Box>
        <LoadingIndicator animating={isLoading} variant="overlay" />
      </Box>
    </Collapsible>
  );
}

function AttendedPeople({ id }: Props) {
  const selected = useModuleSelector(attendanceSelectors.selectedCount);
  const count = selected + useModuleSelector(attendanceSelectors.getValue('visitors'));
  const open = useRoute(GroupRoute.ManageAttendanceIndividuals, { attendanceEventId: id });
  const color = count > 0 ? Color.primaryText : Color.secondaryText;
  return (
    <>
      <Touchable center onPress={open} paddingVertical="lg">
        <Box alignItems="center" horizontal>
          <IconButton diameter={32} fill={color} name="PeopleFilled2" />
          <KitText color={color} marginLeft="sm" type="text2">
            {String(count)}
          </KitText>
        </Box>
        <KitText type="text10">{`${count === 1 ? 'Person' : 'People'} Attended`}</KitText>
      </Touchable>
      <Divider />
      <Cell
        onPress={open}
        rightIconColor={Color.primary}
        showRightChevron
        text={count > 0 ? 'Edit Attendance' : 'Take Attendance'}
        textColor={Color.primary}
      />
    </>
  );
}

const TooManyPeople = () => (
  <EmptyState
    icon="WarningTriangleFilled"
    iconDiameter={52}
    inline
    subtitle={`This group has more than ${MAX_ENTRIES.toLocaleString('en-US')} people. If you would still like to take attendance by name, please log in through a browser.`}
    title="Selecting Members Unavailable"
  />
);
