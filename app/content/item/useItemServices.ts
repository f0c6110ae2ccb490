// Hook with the store's values and the callbacks that an item's action bar and property rows need.
import { propertyToClipboard } from '@/app/content/actions/propertyToClipboard';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { navigateToGivingLink } from '@/app/giving/givingLink';
import { getAudioPlayer } from '@/app/media/audio/audioPlayer';
import { showModalRoute } from '@/app/navigation/navigation';
import { openLink, websiteHelper } from '@/app/navigation/webLinks';
import { BlankifyItemsUserData } from '@/app/storage/userData/BlankifyItemsUserData';
import { NotesUserData } from '@/app/storage/userData/NotesUserData';

const userData = { blankifyItemsUserData: new BlankifyItemsUserData(), userNotes: new NotesUserData() };

export function useItemServices(itemId: string | undefined) {
  const dispatch = useAppDispatch();
  const audioPlayer = useAppSelector(getAudioPlayer);
  const primaryColor = useAppSelector(getAppPrimaryColor);
  return {
    dispatch,
    audio_player: audioPlayer,
    primaryColor,
    userData,
    propertyToClipboard,
    openExternalApp: openLink,
    formatWebviewUrl: websiteHelper.formatUrl,
    openImageModal: (imageUri: string) => dispatch(showModalRoute('ImageModal', { imageUri })),
    navigateToGivingLink: (link: string) =>
      dispatch(navigateToGivingLink({ giving_link: link, source: 'Content', itemId })),
  };
}
