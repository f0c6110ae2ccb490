// What the profile screen knows of a signed-in user's bookmarks. It brings the GraphQL library, so it is lazy-loaded.
import { useEffect } from 'react';
import { WithClient } from '@/app/giving/graphql/WithClient';
import { type MyListBookmarks, useMyListBookmarks } from './useMyListBookmarks';

export interface ProfileData {
  myList: MyListBookmarks;
}

interface Props {
  disableMyList: boolean;
  /** Called with each change, and with nothing when there is no such user any more. */
  onChange(data: ProfileData | undefined): void;
}

/** Reports its data instead of rendering the screen with them: that would remount it when they arrive. */
export const SignedInProfileData = (props: Props) => (
  <WithClient>
    <Data {...props} />
  </WithClient>
);

function Data({ disableMyList, onChange }: Props) {
  const { entries, findItem } = useMyListBookmarks({ skip: disableMyList });
  useEffect(() => onChange({ myList: { entries, findItem } }), [onChange, entries, findItem]);
  useEffect(() => () => onChange(undefined), [onChange]);
  return null;
}
