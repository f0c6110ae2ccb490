// The bookmark toggle in a card's colors.
import { BookmarkButtonLarge } from '@/app/design/buttons/BookmarkButtonLarge';
import { useTheme } from '@/app/design/theme/useTheme';
import { BookmarkButtonContainer } from '@/app/giving/bookmarks/BookmarkButtonContainer';
import type { BookmarkInputs } from '@/app/giving/bookmarks/bookmarkInputs';

/**
 * `inputs` cannot be null, so the caller must check first, as `Body` does before it renders the
 * button.
 */
interface Props {
  applicationUuid?: string;
  inputs: BookmarkInputs;
}

/**
 * The container supplies the bookmark state and the press handler through `renderButton`. Only the
 * look is decided here, so this component keeps no state.
 */
export function CardBookmarkButton({ applicationUuid = '', inputs }: Props) {
  const { text } = useTheme().themeColors;
  return (
    <BookmarkButtonContainer
      applicationUuid={applicationUuid}
      inputs={inputs}
      renderButton={({ isBookmarked, onPress }) => (
        <BookmarkButtonLarge
          isBookmarked={isBookmarked}
          onPress={onPress}
          onColor={text.secondary}
          offColor={text.disabled}
        />
      )}
    />
  );
}
