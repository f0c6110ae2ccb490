// The screens on which a leader writes about an occurrence.
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleSelector } from '@/hmt/core/store/context';
import { FormScrollView } from '@/hmt/kit/forms/FormScrollView';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { TextField } from '@/hmt/kit/inputs/TextField';
import { FixedActionButton } from '@/hmt/kit/lists/FixedActionButton';
import { useNavigationBack } from '@/hmt/kit/navigation/hooks';
import { extraScrollStyle, fixedButtonScrollStyle } from '@/hmt/kit/primitives/ScreenScrollView';
import { attendanceActions, attendanceSelectors } from './attendanceSlice';

interface Props {
  field: 'notes' | 'prayerRequests';
  title: string;
  placeholder: string;
}

function AttendanceTextScreen({ field, title, placeholder }: Props) {
  const text = useModuleSelector(attendanceSelectors.getValue(field));
  const merge = useBoundAction(attendanceActions.mergeValues);
  return (
    <>
      <ScreenHeader title={title} />
      <FormScrollView contentContainerStyle={contentStyle} style={fixedButtonScrollStyle}>
        <TextField
          autoFocus
          label={title}
          minHeight={165}
          multiline
          onChangeText={value => void merge({ [field]: value })}
          placeholder={placeholder}
          value={text}
        />
      </FormScrollView>
      <FixedActionButton disabled={text === ''} onPress={useNavigationBack()} text="done" />
    </>
  );
}

const contentStyle = [extraScrollStyle, { paddingTop: 24 }];

export const ManageAttendanceNotesScreen = () => (
  <AttendanceTextScreen field="notes" placeholder="Add event notes..." title="Event Notes" />
);

export const ManageAttendancePrayerRequestsScreen = () => (
  <AttendanceTextScreen field="prayerRequests" placeholder="Add praise & prayer..." title="Praise & Prayer" />
);
