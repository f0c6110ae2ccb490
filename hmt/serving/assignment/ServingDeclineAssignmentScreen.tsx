// Offers other ways out before somebody declines an assignment, and asks for the reason.
import { useState } from 'react';
import { useModuleExecute } from '@/hmt/core/entities/useModuleExecute';
import { Color } from '@/hmt/core/host/colors';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { FormScrollView } from '@/hmt/kit/forms/FormScrollView';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { TextField } from '@/hmt/kit/inputs/TextField';
import { FixedActionButton } from '@/hmt/kit/lists/FixedActionButton';
import { useLeaveWhenDone, useNavigationParams } from '@/hmt/kit/navigation/hooks';
import { useKeepChanges } from '@/hmt/kit/navigation/useDiscardQuestion';
import { fixedButtonScrollStyle } from '@/hmt/kit/primitives/ScreenScrollView';
import { declineAssignment } from '@/hmt/serving/actions';
import { CardSection } from '@/hmt/serving/components/CardSection';
import { servingAssignmentModule } from '@/hmt/serving/model/servingAssignmentModule';
import { DeclineAssignmentOptions } from './DeclineAssignmentOptions';

export function ServingDeclineAssignmentScreen() {
  const { id = '' } = useNavigationParams<'ServingDeclineAssignment'>() ?? {};
  useModuleExecute(servingAssignmentModule.getAssignment, { assignmentId: id });
  const [reason, setReason] = useState('');
  useKeepChanges(() => reason !== '');
  const [decline, isDeclining] = useSubmit(useBoundAction(declineAssignment), {
    onSuccess: useLeaveWhenDone('popToTop'),
  });
  return (
    <>
      <ScreenHeader title="Can't Serve?" />
      <FormScrollView style={fixedButtonScrollStyle}>
        <CardSection title="Try these options" titleColor={Color.secondaryText}>
          <DeclineAssignmentOptions assignmentId={id} />
        </CardSection>
        <CardSection title="Or, let us know why you've declined" titleColor={Color.secondaryText}>
          <TextField
            accessibilityLabel="Reason"
            minHeight={165}
            multiline
            onChangeText={setReason}
            placeholder="Optional..."
            testID="declineReason"
            value={reason}
          />
        </CardSection>
      </FormScrollView>
      <FixedActionButton
        isPending={isDeclining}
        onPress={() => void decline(id, reason)}
        testID="decline"
        text="decline"
      />
    </>
  );
}
