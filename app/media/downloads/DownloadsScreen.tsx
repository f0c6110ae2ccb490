// Connects the downloads list to the store, and asks before anything is deleted.
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { Analytics } from '@/app/core/analytics/analytics';
import { featureFlags } from '@/app/core/config/flags';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { roleOr } from '@/app/design/basics/roleOr';
import { BackButton, BackButtonType } from '@/app/design/buttons/BackButton';
import { DeleteItemsButton } from '@/app/design/buttons/DeleteItemsButton';
import { getAppTitleBarFontColor, getSettings } from '@/app/design/church/settingsSlice';
import { Audio } from '@/app/media/audio/Audio';
import { audioControlPlay, getUiPlayer, playAudio } from '@/app/media/audio/audioPlayer';
import { getPlaybackState } from '@/app/media/audio/playbackState';
import { getNavigationSettings } from '@/app/navigation/navigation';
import { navigationService } from '@/app/navigation/navigationService';
import type { ScreenNavigation, ScreenProps } from '@/app/navigation/routes';
import { alert } from '@/platform/alert';
import { type AudioDownload, deleteAllDownloads, deleteDownload, getDownloadsList } from './audioDownloads';
import { DownloadsScreenView } from './DownloadsScreenView';
import { downloadsScreenLeft } from './profileActions';

/**
 * Names this screen as the origin in the player actions and in the analytics attributes of the
 * player screen.
 */
const source = 'Downloads';

export function DownloadsScreen({ navigation }: ScreenProps<'DownloadsScreen'>) {
  const dispatch = useAppDispatch();
  const downloads = useAppSelector(getDownloadsList);
  const settings = useAppSelector(getSettings);
  // Undefined while the player holds no audio, so any pressed row then counts as a new one.
  const currentUrl = useAppSelector(getUiPlayer)?.audioFileUrl;
  const isPaused = useAppSelector(getPlaybackState) === 'paused';
  useHeaderButtons(navigation);

  // An empty list closes the screen, whether the last download was just deleted or there was none
  // to begin with. While another screen has the focus, the pop waits until it returns.
  const shouldClose = useIsFocused() && downloads.length === 0;
  useEffect(() => {
    if (shouldClose) navigation.pop();
  }, [shouldClose, navigation]);

  // Pressing another audio starts it and stays on the list. Pressing the current one resumes it if
  // it is paused, and then opens the player. The URL decides which is which, not the item's uuid.
  async function play(itemUuid: string, url: string) {
    if (url !== currentUrl) return dispatch(playAudio(itemUuid, url, source));
    if (isPaused) dispatch(audioControlPlay(source));
    // The player would show 0:00 until its first tick.
    const position = await Audio.currentTime();
    navigationService.navigate('AudioPlayer', { position, analyticsAttributes: { Source: source } });
  }

  const deleteOne = ({ url, itemUuid, fileName }: AudioDownload) =>
    confirmDelete(
      'Delete download',
      'Are you sure you want to delete this downloaded audio file?',
      'Delete',
      () => {
        // Runs only after the user confirms, so a cancelled dialog is neither counted nor deletes
        // anything.
        Analytics.saveEvent({ event: 'AudioDownloadDeleted', attributes: { URL: url, UUID: itemUuid } });
        dispatch(deleteDownload({ url, fileName }));
      },
    );

  // The list is copied before it is reversed, because `reverse` works in place and would change
  // the array that the selector returned.
  return (
    <DownloadsScreenView
      downloads={[...downloads].reverse()}
      settings={settings}
      handlePressItem={play}
      handlePressDelete={deleteOne}
    />
  );
}

function useHeaderButtons(navigation: ScreenNavigation) {
  const dispatch = useAppDispatch();
  const { navBarTintColor } = useAppSelector(getNavigationSettings);
  // The second selector is an argument, so it runs on every render whichever colour is chosen, and
  // the order of hooks stays the same.
  const tintColor = roleOr(navBarTintColor, useAppSelector(getAppTitleBarFontColor));

  // A layout effect sets the buttons before the screen is painted, so the header doesn't appear
  // without them first. It runs again when the tint changes, since the buttons capture the colour.
  useLayoutEffect(() => {
    // Only the back button dispatches this action; the automatic close of an empty list just pops.
    function leave() {
      navigation.pop();
      dispatch(downloadsScreenLeft());
    }
    const deleteAll = () =>
      confirmDelete(
        'Delete all downloads',
        'Are you sure you want to delete all downloaded audio files?',
        'Delete all',
        () => {
          Analytics.saveEvent({ event: 'AudioDownloadAllDeleted' });
          dispatch(deleteAllDownloads());
        },
      );
    navigation.setOptions({
      headerLeft: () => <BackButton type={BackButtonType.BACK} tintColor={tintColor} onPress={leave} />,
      headerRight: () => <DeleteItemsButton tintColor={tintColor} onPress={deleteAll} />,
    });
  }, [navigation, dispatch, tintColor]);
}

/**
 * `text` labels the confirming button, and `onPress` belongs to that button alone. The dialog is
 * marked as not cancelable, so that the user has to choose one of the two.
 */
function confirmDelete(title: string, message: string, text: string, onPress: () => void) {
  const style = featureFlags.APP_UI_REFRESH() ? 'destructive' : 'default';
  alert(
    title,
    message,
    [
      { text: 'Cancel', style: 'cancel' },
      { text, style, onPress },
    ],
    { cancelable: false },
  );
}
