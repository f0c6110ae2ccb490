import { IndividualFamilyPosition } from '@/hmt/core/apiTypes/individuals';
import type { Individual } from '@/hmt/core/apiTypes/records';

type WithPhone = Pick<Individual, 'phone'>;
type WithPosition = Pick<Individual, 'familyPosition'>;

export const hasMobile = ({ phone }: WithPhone): boolean => Boolean(phone?.mobile);

/** The carrier's id, or false. */
export const hasMobileCarrier = ({ phone }: WithPhone): number | false => phone?.mobileCarrierId || false;

export const getFamilyMemberByPosition = <Person extends WithPosition>(
  people: readonly Person[] | null | undefined,
  position: IndividualFamilyPosition,
): Person | undefined => people?.find(({ familyPosition }) => familyPosition === position);

export const getPrimaryContact = <Person extends WithPosition>(people?: readonly Person[] | null) =>
  getFamilyMemberByPosition(people, IndividualFamilyPosition['Primary Contact']);

export const getSpouse = <Person extends WithPosition>(people?: readonly Person[] | null) =>
  getFamilyMemberByPosition(people, IndividualFamilyPosition.Spouse);
