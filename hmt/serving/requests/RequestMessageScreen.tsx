// Takes the message of a request, and sends it to the people who were chosen before.
import { useState } from 'react';
import type { ApiResult } from '@/hmt/core/api/types';
import { Color } from '@/hmt/core/host/colors';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleSelector } from '@/hmt/core/store/context';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { FormScrollView } from '@/hmt/kit/forms/FormScrollView';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { TextField } from '@/hmt/kit/inputs/TextField';
import { FixedActionButton } from '@/hmt/kit/lists/FixedActionButton';
import { useLeaveWhenDone } from '@/hmt/kit/navigation/hooks';
import { MAY_BE_SENT, useKeepChanges } from '@/hmt/kit/navigation/useDiscardQuestion';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { fixedButtonScrollStyle } from '@/hmt/kit/primitives/ScreenScrollView';
import { CardSection } from '@/hmt/serving/components/CardSection';
import { servingAssignmentModule } from '@/hmt/serving/model/servingAssignmentModule';
import { pluralize } from '@/lib/pluralize';

interface Props {
  assignmentId: string;
  selectedIds: number[];
  /** Tells the user if it has succeeded. */
  onSend(assignmentId: string, selectedIds: number[], message: string): ModuleThunk<Promise<ApiResult>>;
  errorText: string;
}

export function RequestMessageScreen({ assignmentId, selectedIds, onSend, errorText }: Props) {
  const assignment = useModuleSelector(servingAssignmentModule.entitySelector(assignmentId));
  const volunteer = useModuleSelector(individualModule.entitySelector(assignment?.volunteer.individual));
  const name = volunteer?.name ?? '';
  const [proposal] = useState(
    `${name} is looking for someone to swap assignments with. Would you be available?`,
  );
  const [message, setMessage] = useState(proposal);
  useKeepChanges(() => message !== proposal);
  const [send, isSending] = useSubmit(useBoundAction(onSend), {
    errorText,
    unansweredText: MAY_BE_SENT,
    onSuccess: useLeaveWhenDone('popToTop'),
  });
  const count = selectedIds.length;
  return (
    <>
      <ScreenHeader title="Request Message" />
      <FormScrollView contentContainerStyle={contentStyle} style={fixedButtonScrollStyle}>
        <CardSection alignItems="center" marginTop={false} padding testID="selectedCount">
          <Box alignItems="center" horizontal>
            <IconButton fill={Color.primaryText} height={32} name="PeopleFilled2" width={43} />
            <KitText marginLeft="sm" type="text1">
              {count}
            </KitText>
          </Box>
          <KitText color={Color.secondaryText} type="text10">
            {pluralize('Volunteer', count)} Selected
          </KitText>
        </CardSection>
        <TextField
          label="Message To Other Volunteers"
          minHeight={150}
          multiline
          onChangeText={setMessage}
          testID="messageInput"
          value={message}
        />
        <TextField editable={false} label="Sincerely" placeholder={name} value="" />
      </FormScrollView>
      <FixedActionButton
        disabled={message === ''}
        isPending={isSending}
        onPress={() => void send(assignmentId, selectedIds, message)}
        text="send"
      />
    </>
  );
}

const contentStyle = { gap: 24, paddingVertical: 24 };
