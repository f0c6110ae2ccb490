// Adds the cue that asks a signed-out user to sign in when they press the card's bookmark button.
import type { ReactNode } from 'react';
import { BookmarkCueProvider } from '@/app/design/cues/BookmarkCueProvider';
import type { BookmarkInputs } from '@/app/giving/bookmarks/bookmarkInputs';
import type { CardProps } from './cardProps';

interface Props extends Pick<CardProps, 'uuid' | 'onBookmarkSignIn'> {
  children: ReactNode;
}

export const CardWithCue = ({ uuid, onBookmarkSignIn, children }: Props) => (
  <BookmarkCueProvider
    recyclingKey={uuid}
    render={({ renderBookmarkProfileCue }) => (
      <>
        {children}
        {renderBookmarkProfileCue({
          anchor: 'left',
          onPress: inputs => onBookmarkSignIn(inputs as BookmarkInputs),
        })}
      </>
    )}
  />
);
