/** On Android all four parts are present, a missing one as null. */
export type PostalAddress = Partial<Record<'street' | 'city' | 'state' | 'zip', string | null>>;

export interface ContactTexts {
  givenName?: string;
  familyName?: string;
  middleName?: string;
  nickname?: string;
  namePrefix?: string;
  nameSuffix?: string;
  prevFamilyName?: string;
  phoneticGivenName?: string;
  phoneticMiddleName?: string;
  phoneticFamilyName?: string;
  jobTitle?: string;
  departmentName?: string;
  organizationName?: string;
  note?: string;
  birthday?: string;
  /** A picture's URL. */
  image?: string;
}

export interface ContactLists {
  postalAddresses?: { label: string; address: PostalAddress }[];
  emailAddresses?: { label: string; email: string }[];
  phoneNumbers?: { label: string; number: string }[];
  urlAddresses?: { label?: string; url: string }[];
  dates?: { label?: string; date: string }[];
  instantMessageAddresses?: { service: string; label: string; username: string }[];
}

export type ContactCard = ContactTexts & ContactLists;

export interface ContactsBridge {
  /** Rejects when the card wasn't saved, with a message for the user. */
  addContact(card: ContactCard): Promise<void>;
}
