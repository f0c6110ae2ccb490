// Enables attendance groupings for a group that has none, on the way to the check-in settings.
import { useMemo, useState } from 'react';
import type { AttendanceGrouping } from '@/hmt/core/apiTypes/eventRecords';
import { useApiRequest } from '@/hmt/core/entities/useApiRequest';
import { Color } from '@/hmt/core/host/colors';
import { useDispatchWrapper } from '@/hmt/core/store/boundActions';
import { useEventField } from '@/hmt/events/form/eventFields';
import { Tooltip } from '@/hmt/kit/cells/Tooltip';
import { ApiStatusGate } from '@/hmt/kit/gate/ApiStatusGate';
import { HeaderFlatButton } from '@/hmt/kit/header/HeaderFlatButton';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { useIsLastInStack, useNavigation } from '@/hmt/kit/navigation/hooks';
import { PickerField } from '@/hmt/kit/pickers/PickerField';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { toPickerItems, useGroupAttendanceGroupings } from './AttendanceGroupings';
import { useSelectedEventGroup } from './GroupCell';
import { ManageEventFormLayout } from './ManageEventFormLayout';
import { AddAttendanceGroupingsTooltip, ManageEventRoute } from './routes';

const ofChurch = { url: 'church/attendance_groupings' };

export function ManageEventAddAttendanceGroupingsScreen() {
  const { value: groupId } = useEventField('groupId');
  const group = useSelectedEventGroup();
  const { fetch: fetchOfGroup } = useGroupAttendanceGroupings();
  const navigation = useNavigation();
  const isLastInStack = useIsLastInStack();
  const [groupings, status, retry] = useApiRequest<AttendanceGrouping[]>(ofChurch);
  const items = useMemo(() => toPickerItems(groupings ?? []), [groupings]);
  const [selection, setSelection] = useState<number[]>([]);

  const enable = useDispatchWrapper(
    dispatch =>
      dispatch(
        () => (_dispatch, _getState, api) =>
          api.post(`groups/${groupId}/attendance_groupings/sync`, { data: { adds: selection } }),
      ),
    [groupId, selection],
  );
  const [save, isSaving] = useSubmit(enable, {
    errorText: 'Error saving your attendance groupings, please try again.',
    onSuccess() {
      fetchOfGroup();
      if (isLastInStack()) navigation.replace(ManageEventRoute.ManageEventCheckin, { isModal: false });
    },
  });
  const next = (
    <HeaderFlatButton disabled={isSaving || selection.length === 0} onPress={() => void save()} text="Next" />
  );
  return (
    <ManageEventFormLayout
      header={<ScreenHeader backIcon="Close" rightActions={next} title="Add Attendance Groupings" />}
    >
      <Tooltip {...AddAttendanceGroupingsTooltip} diameter={14}>
        <KitText type="text85">
          {`${group?.name ?? ''} has no attendance groupings. Please enable one or more attendance groupings to proceed.`}
        </KitText>
      </Tooltip>
      <ApiStatusGate onRetry={() => retry()} status={status}>
        <PickerField
          actionText="Enable"
          allowMultiple
          items={items}
          onChange={setSelection}
          pickerPrompt="Select Attendance Grouping(s)"
          placeholder="Select Attendance Grouping(s)"
          value={selection}
          variant="box"
        />
      </ApiStatusGate>
      <Box alignItems="center" horizontal>
        <IconButton diameter={20} fill={Color.tertiaryText} name="Information" />
        <Box marginLeft="sm" style={shrinking}>
          <KitText color={Color.secondaryText} type="text10">
            Attendance groupings enabled here will be permanently enabled for the group.
          </KitText>
        </Box>
      </Box>
    </ManageEventFormLayout>
  );
}

const shrinking = { flexShrink: 1 };
