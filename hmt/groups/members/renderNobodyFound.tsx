import { EmptyState } from '@/hmt/kit/buttons/EmptyState';

/** The empty view of a search for people. */
export const renderNobodyFound = (term: string) => (
  <EmptyState icon="Search" title={term.length > 1 ? 'No results' : 'Search anyone in your group'} />
);
