// The names of the fields in forms that change a person's profile.
import type { ValueOf } from '@/hmt/core/apiTypes/enumeration';

export const ProfileField = {
  FirstName: 'firstName',
  LastName: 'lastName',
  Photo: 'photo',
  Phone: 'phone',
  PreferredNumber: 'preferredNumber',
  Email: 'email',
  Addresses: 'addresses',
  Campus: 'campusId',
  Gender: 'gender',
  Birthdate: 'birthday',
  MaritalStatus: 'maritalStatus',
  Anniversary: 'anniversary',
  FamilyPosition: 'familyPosition',
  ConfirmedNoAllergies: 'confirmedNoAllergies',
  Allergies: 'allergies',
  FamilyFields: 'familyFields',
} as const;
export type ProfileField = ValueOf<typeof ProfileField>;

export const ProfileFieldPhone = {
  Mobile: 'mobile',
  Home: 'home',
  Work: 'work',
  MobileCarrierId: 'mobileCarrierId',
} as const;
export type ProfileFieldPhone = ValueOf<typeof ProfileFieldPhone>;

export const ProfileFieldAddress = { Mailing: 'mailing', Home: 'home' } as const;
export type ProfileFieldAddress = ValueOf<typeof ProfileFieldAddress>;

export const ProfileFieldAddressPart = {
  Street: 'street',
  City: 'city',
  State: 'state',
  Zip: 'zip',
  Country: 'countryIso',
} as const;
export type ProfileFieldAddressPart = ValueOf<typeof ProfileFieldAddressPart>;

export const makePhonePath = (field: ProfileFieldPhone) => `${ProfileField.Phone}.${field}` as const;
