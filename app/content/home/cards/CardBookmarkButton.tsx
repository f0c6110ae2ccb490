// The bookmark toggle in a card's colors.
import { roleOr } from '@/app/design/basics/roleOr';
import { BookmarkButtonLarge } from '@/app/design/buttons/BookmarkButtonLarge';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { BookmarkButtonContainer } from '@/app/giving/bookmarks/BookmarkButtonContainer';
import type { BookmarkInputs } from '@/app/giving/bookmarks/bookmarkInputs';

interface Props {
  applicationUuid?: string;
  inputs: BookmarkInputs;
}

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
          onColor={roleOr(text.secondary, Colors.GREY_DARK_200)}
          offColor={roleOr(text.disabled, Colors.GREY_LIGHT_100)}
        />
      )}
    />
  );
}
