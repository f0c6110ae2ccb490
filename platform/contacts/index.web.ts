// Web implementation of contacts: the simulator's panel lists the saved cards.
import { phone } from '@/platform/simulated/phone';
import type { ContactsBridge } from './types';

export const QvContacts: ContactsBridge = {
  addContact: async card => phone.ask('contacts', 'addContact', card),
};
