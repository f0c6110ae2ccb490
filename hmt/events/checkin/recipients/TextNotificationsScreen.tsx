// Asks who gets text messages about the children.
import { useCurrentUserFamilyMembers } from '@/hmt/core/records/currentUser';
import { SignedInScreen } from '@/hmt/events/checkin/SignedInScreen';
import { useCreatePrecheck } from '@/hmt/events/checkin/useCreatePrecheck';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { FixedActionButton } from '@/hmt/kit/lists/FixedActionButton';
import { useModal } from '@/hmt/kit/modal/useModal';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { ScreenScrollView } from '@/hmt/kit/primitives/ScreenScrollView';
import { EditContactModal } from './EditContactModal';
import { getPrimaryContact, getSpouse } from './familyPositions';
import { TextRecipientCell } from './TextRecipientCell';
import { useRecipients } from './useRecipients';

export function TextNotificationsScreen() {
  const family = useCurrentUserFamilyMembers();
  const adults = [getPrimaryContact(family), getSpouse(family)].flatMap(person => person ?? []);
  const editor = useModal(EditContactModal);
  const recipients = useRecipients(({ id }) => void editor.open({ individualId: id }));
  const [send, isPending] = useCreatePrecheck();
  return (
    <SignedInScreen>
      <ScreenHeader title="Notifications" />
      <ScreenScrollView hasFixedActionButton>
        <KitText accessibilityRole="header" align="center" padding type="text6">
          Who Would Like To Receive Notifications?
        </KitText>
        <Box paddingBottom paddingHorizontal="sm" style={{ gap: 8 }}>
          {adults.map(({ id }) => (
            <TextRecipientCell
              id={id}
              isSelected={recipients.getIsContactSelected(id)}
              key={id}
              onPress={person => person && recipients.toggleRecipient(person)}
            />
          ))}
          <TextRecipientCell isSelected={recipients.isNoneSelected} onPress={recipients.toggleNone} />
        </Box>
      </ScreenScrollView>
      <FixedActionButton
        disabled={!recipients.hasRecipients}
        isPending={isPending}
        onPress={() => void send()}
        text="next"
      />
      {editor.render()}
    </SignedInScreen>
  );
}
