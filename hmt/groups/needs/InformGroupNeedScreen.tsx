// Tells a group about one of its needs.
import { useState } from 'react';
import { groupNeedsAnalytics } from '@/hmt/core/analytics';
import { Color } from '@/hmt/core/host/colors';
import { useCurrentUser } from '@/hmt/core/records/currentUser';
import { groupModule } from '@/hmt/core/records/groupModule';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useModuleSelector } from '@/hmt/core/store/context';
import { FormScrollView } from '@/hmt/kit/forms/FormScrollView';
import { HeaderFlatButton } from '@/hmt/kit/header/HeaderFlatButton';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { TextField } from '@/hmt/kit/inputs/TextField';
import { useLeaveWhenDone, useNavigationParam } from '@/hmt/kit/navigation/hooks';
import {
  discardMessageQuestion,
  MAY_BE_SENT,
  useDiscardQuestion,
} from '@/hmt/kit/navigation/useDiscardQuestion';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { extraScrollStyle } from '@/hmt/kit/primitives/ScreenScrollView';
import { needModule } from './needModules';
import { informNeed } from './needThunks';

export function InformGroupNeedScreen() {
  const needId = useNavigationParam('needId', 0);
  const need = useModuleSelector(needModule.entitySelector(needId));
  const group = useModuleSelector(groupModule.entitySelector(need?.group));
  const userName = useCurrentUser()?.name ?? '';
  const [message, setMessage] = useState('');
  const [sender, setSender] = useState(userName);
  const [send, isSending] = useSubmit(useBoundAction(informNeed), {
    errorText: 'There was an error sending your message.',
    unansweredText: MAY_BE_SENT,
    onSuccess: useLeaveWhenDone(),
  });
  useDiscardQuestion(() => message !== '', discardMessageQuestion, isSending);
  const sendButton = (
    <HeaderFlatButton
      disabled={!message.trim() || !sender.trim()}
      isPending={isSending}
      onPress={() => {
        groupNeedsAnalytics.sendEvent('NeedInformed', needId);
        void send(needId, message, sender);
      }}
      text="send"
    />
  );
  return (
    <>
      <ScreenHeader rightActions={sendButton} title="Inform Message" />
      <Box backgroundColor={Color.cardBackground} borderBottom padding>
        <KitText align="center" color={Color.secondaryText} type="text9">
          To: {group?.name}
        </KitText>
      </Box>
      <FormScrollView contentContainerStyle={contentStyle}>
        <TextField
          autoFocus
          label="Message"
          minHeight={165}
          multiline
          onChangeText={setMessage}
          placeholder="Start typing..."
          value={message}
        />
        <TextField label="From" multiline onChangeText={setSender} placeholder="From..." value={sender} />
      </FormScrollView>
    </>
  );
}

const contentStyle = [extraScrollStyle, { gap: 24, paddingTop: 24 }];
