// What the profile screen knows of a signed-in user's bookmarks and giving. It brings the GraphQL library, so it is
// lazy-loaded.
import { memo, useEffect } from 'react';
import { WithClient } from '@/app/giving/graphql/WithClient';
import {
  type MyGivingOverviewResult,
  useFetchMyGivingOverview,
} from '@/app/giving/overview/useFetchMyGivingOverview';
import { useIsGivingStatementsSupported } from '@/app/giving/statements/useIsGivingStatementsSupported';
import { type MyListBookmarks, useMyListBookmarks } from './useMyListBookmarks';

export interface ProfileData {
  myList: MyListBookmarks;
  myGiving: MyGivingOverviewResult;
  isGivingStatementsSupported: boolean;
}

interface Props {
  disableMyList: boolean;
  disableMyGiving: boolean;
  /** Called with each change, and with nothing when there is no such user any more. */
  onChange(data: ProfileData | undefined): void;
}

/** Reports its data instead of rendering the screen with them: that would remount it when they arrive. */
export const SignedInProfileData = (props: Props) => (
  <WithClient>
    <Data {...props} />
  </WithClient>
);

/** Memoized, since each report re-renders the screen. */
const Data = memo(function Data({ disableMyList, disableMyGiving, onChange }: Props) {
  const myList = useMyListBookmarks({ skip: disableMyList });
  const myGiving = useFetchMyGivingOverview({ skip: disableMyGiving });
  const isGivingStatementsSupported = useIsGivingStatementsSupported();
  useEffect(
    () => onChange({ myList, myGiving, isGivingStatementsSupported }),
    [onChange, myList, myGiving, isGivingStatementsSupported],
  );
  useEffect(() => () => onChange(undefined), [onChange]);
  return null;
});
