import type { Individual } from '@/hmt/core/apiTypes/records';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import {
  CHECKIN_CONTACT_NONE,
  checkinContactsActions,
  checkinContactsSelectors,
} from '@/hmt/events/checkin/checkinState';
import { hasMobile, hasMobileCarrier } from './familyPositions';

const { toggleContact } = checkinContactsActions;

/** Who gets text messages. Somebody whom none would reach is handed to `onMissingContact` instead. */
export function useRecipients(onMissingContact: (individual: Individual) => void) {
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
