// Connects a bookmark button to the user's bookmarks. Empty until bookmarks can be stored.
import type { ReactNode } from 'react';
import type { BookmarkInputs } from './bookmarkInputs';

interface Props {
  applicationUuid: string;
  inputs: BookmarkInputs;
  renderButton(button: { isBookmarked: boolean; onPress(): void }): ReactNode;
}

export const BookmarkButtonContainer = (_props: Props) => null;
