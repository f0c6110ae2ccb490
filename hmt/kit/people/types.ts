import type { Individual } from '@/hmt/core/apiTypes/records';

/** What the cells and avatars read of a person. */
export type ShownIndividual = Pick<Individual, 'name' | 'firstName' | 'lastName'> &
  Partial<Pick<Individual, 'id' | 'images'>>;
