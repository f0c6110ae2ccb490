// Asks who gets text messages about the children.
import type { Individual } from '@/hmt/core/apiTypes/records';
import { useCurrentUserFamilyMembers } from '@/hmt/core/records/currentUser';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import {
  CHECKIN_CONTACT_NONE,
  checkinContactsActions,
  checkinContactsSelectors,
} from '@/hmt/events/checkin/checkinState';
import { SignedInScreen } from '@/hmt/events/checkin/SignedInScreen';
import { useCreatePrecheck } from '@/hmt/events/checkin/useCreatePrecheck';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { FixedActionButton } from '@/hmt/kit/lists/FixedActionButton';
import { useModal } from '@/hmt/kit/modal/useModal';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { ScreenScrollView } from '@/hmt/kit/primitives/ScreenScrollView';
import { EditContactModal } from './EditContactModal';
import { getPrimaryContact, getSpouse, hasMobile, hasMobileCarrier } from './familyPositions';
import { TextRecipientCell } from './TextRecipientCell';

const { toggleContact } = checkinContactsActions;

/** Who gets text messages. Somebody whom none would reach is handed to `onMissingContact` instead. */
function useRecipients(onMissingContact: (individual: Individual) => void) {
  const dispatch = useModuleDispatch();
  const contacts = useModuleSelector(checkinContactsSelectors.getContacts);
  return {
    getIsContactSelected: (id: number): boolean => contacts[id] ?? false,
    isNoneSelected: contacts[CHECKIN_CONTACT_NONE] ?? false,
    /** Also true if "No One" was chosen. */
    hasRecipients: useModuleSelector(checkinContactsSelectors.hasRecipients),
    toggleRecipient(individual: Individual) {
      if (hasMobile(individual) && hasMobileCarrier(individual)) dispatch(toggleContact(individual.id));
      else onMissingContact(individual);
    },
    toggleNone: () => void dispatch(toggleContact(CHECKIN_CONTACT_NONE)),
  };
}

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
