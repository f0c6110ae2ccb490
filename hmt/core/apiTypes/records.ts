// The server's records as they are sent, with related records nested in them. The server in `server/hmt/`
// imports these types. Areas have files of their own, such as `needRecords.ts`.
import type { EntityActions } from './entityActions';
import type { GroupMembershipType } from './groups';
import type {
  IndividualConfirmedNoAllergies,
  IndividualFamilyPosition,
  IndividualGender,
  IndividualMaritalStatus,
  IndividualPreferredNumber,
} from './individuals';
import type { Feature } from './organization';

/** An entry of a reference list, such as a group type. */
export interface NamedRecord {
  id: number;
  name: string;
}

/** The church's own record, which its site gives without a token. */
export interface ChurchRecord {
  id: number;
  name: string;
  subdomain: string;
  /** The address that relative paths are resolved against. */
  apiBaseUrl: string;
  features: Feature[];
}

/** The body of `POST auth/token`. */
export type TokenRequest =
  | { grantType: 'jwt'; authToken: string; orgKey: string }
  | { grantType: 'refresh_token'; refreshToken: string }
  | { grantType: 'client_credentials'; subdomain: string }
  | { grantType: 'password'; username: string; password: string; subdomain: string };

export interface TokenReply {
  accessToken: string;
  refreshToken: string;
  /** Empty for a visitor, and while nobody is known for the identity. */
  scope: string;
}

export interface ApiError {
  type: string;
  message: string;
}

export interface ErrorReply {
  errors: ApiError[];
}

export interface Images {
  thumbnail: string | null;
  medium: string | null;
}

export interface AddressRecord {
  name?: string | null;
  street?: string | null;
  city?: string | null;
  state?: string | null;
  zip?: string | null;
  countryIso?: string | null;
  latitude?: number | null;
  longitude?: number | null;
}

export interface PhoneRecord {
  mobile: string | null;
  home: string | null;
  work: string | null;
  mobileCarrierId: number | null;
}

/** Contact details, birthdays and what else is private are null unless the viewer has `canViewProfile`. */
export interface Individual {
  id: number;
  name: string;
  firstName: string;
  lastName: string;
  images: Images;
  campusId: number | null;
  familyId: number | null;
  familyPosition: IndividualFamilyPosition | null;
  gender: IndividualGender | null;
  maritalStatus: IndividualMaritalStatus | null;
  /** "yyyy-MM-dd", as the anniversary. */
  birthday: string | null;
  anniversary: string | null;
  email: string | null;
  phone: PhoneRecord | null;
  preferredNumber: IndividualPreferredNumber | null;
  addresses: { home: AddressRecord | null; mailing: AddressRecord | null } | null;
  confirmedNoAllergies: IndividualConfirmedNoAllergies | null;
  allergies: string | null;
  actions: EntityActions<'canEditProfile' | 'canViewProfile'>;
}

export interface Family {
  id: number;
  name: string;
  members: Individual[];
  /** Others who may fetch the children. */
  authorizedIndividuals: Individual[];
}

export interface Group {
  id: number;
  name: string;
  /** HTML. */
  description: string;
  images: Images;
  campusId: number;
  groupType: NamedRecord | null;
  area: NamedRecord | null;
  meetDay: NamedRecord | null;
  meetTime: NamedRecord | null;
  address: AddressRecord | null;
  childcare: boolean;
  membershipType: GroupMembershipType;
  full: boolean;
  mainLeader: Individual | null;
  ownerId: number | null;
  memberCount: number;
  unreadMessageCount: number;
  department: { coachTerm: string; directorTerm: string };
  actions: EntityActions<
    | 'canAddGroupMessage'
    | 'canAddRemoveMembers'
    | 'canBecomeGroupLeader'
    | 'canChangeMembersStatus'
    | 'canCreateEvent'
    | 'canCreateNeeds'
    | 'canEditGroup'
    | 'canJoinGroup'
    | 'canLeaveGroup'
    | 'canTakeGroupAttendance'
    | 'canViewGroupCalendar'
    | 'canViewGroupMemberList'
    | 'canViewGroupMessages'
    | 'canViewNeeds'
  >;
}

export interface Campus {
  id: number;
  name: string;
  address: AddressRecord | null;
  /** Two letters, such as "CA". */
  country: string;
  /** An IANA name, such as "America/Halifax". */
  timezone: string;
  actions: EntityActions<'canCheckin'>;
}

export interface CountryRecord {
  isoCode: string;
  displayName: string;
}

export interface MobileCarrier extends NamedRecord {
  major: boolean;
}

/** A field that the church has added to its groups, as a filter of the group search. */
export interface CustomField {
  id: string;
  label: string;
  choices: NamedRecord[];
}

export interface MagicLinkReply {
  url: string;
}

/** A condition of a search. The value's form depends on the field and the operator. */
export interface SearchConstraint {
  id: string;
  operator: string;
  value?: unknown;
}

export interface SearchGroup {
  conditions: SearchFilter[];
  operator: 'and' | 'or';
}

export type SearchFilter = SearchConstraint | SearchGroup;

/** The body of `POST search/…/results`. */
export interface SearchRequest {
  filters: SearchFilter | Record<string, never>;
  configuration?: Record<string, unknown>;
}
