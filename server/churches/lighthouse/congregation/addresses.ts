// Addresses in Port Merrin, which are suggested while somebody types one.
import type { Address } from '@/server/hmt/people/source';

/**
 * Street lines without town or postcode, in order of house number. The list a street stands in
 * decides its postcode.
 */
const byTheWater = [
  '1 Chandler’s Lane',
  '2 Bank Street',
  '3 Harbour Street',
  '4 Breakwater Road',
  '5 Net Lane',
  '6 Breakwater Road',
  '7 Tower Street',
  '8 Ferry Lane',
  '9 Breakwater Road',
  '11 Wharf Street',
  '12 Ferry Lane',
  '12 Wharf Street',
  '14 Wharf Street',
  '15 Bank Street',
  '16 Wharf Street',
  '17 Harbour Street',
  '18 Chandler’s Lane',
  '20 Ferry Lane',
  '22 Wharf Street',
  '24 Tower Street',
  '30 Wharf Street',
  '41 Wharf Street',
];

/**
 * Kept apart from the streets by the water because these get a different postcode.
 */
const upTheHill = [
  '3 School Road',
  '9 School Road',
  '12 Orchard Road',
  '14 Kirk Hill',
  '18 Orchard Road',
  '21 Hospital Road',
  '27 Kirk Hill',
  '31 Hospital Road',
  '33 Kirk Hill',
  '40 Rink Road',
];

/**
 * The return type on each callback has the compiler check the finished string as an Address; the
 * 22 streets by the water come first, then the 10 on the hill.
 */
export const addresses: Address[] = [
  ...byTheWater.map((street): Address => `${street}, Port Merrin, NS, B0U 1L0`),
  ...upTheHill.map((street): Address => `${street}, Port Merrin, NS, B0U 1L4`),
];
