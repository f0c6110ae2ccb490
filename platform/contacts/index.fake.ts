import type { ContactCard, ContactsBridge } from './types';

export const fakeContacts = {
  cards: [] as ContactCard[],
  failure: undefined as Error | undefined,
  reset() {
    fakeContacts.cards = [];
    fakeContacts.failure = undefined;
  },
};

export const QvContacts: ContactsBridge = {
  async addContact(card) {
    if (fakeContacts.failure) throw fakeContacts.failure;
    fakeContacts.cards.push(card);
  },
};
