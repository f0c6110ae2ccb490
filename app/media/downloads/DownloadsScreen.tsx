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
import { playAudio } from '@/app/media/audio/audioPlayer';
import { getNavigationSettings } from '@/app/navigation/navigation';
import type { ScreenNavigation, ScreenProps } from '@/app/navigation/routes';
import { alert } from '@/platform/alert';
import { type AudioDownload, deleteAllDownloads, deleteDownload, getDownloadsList } from './audioDownloads';
import { DownloadsScreenView } from './DownloadsScreenView';
import { downloadsScreenLeft } from './profileActions';

export function DownloadsScreen({ navigation }: ScreenProps<'DownloadsScreen'>) {
  const dispatch = useAppDispatch();
  const downloads = useAppSelector(getDownloadsList);
  const settings = useAppSelector(getSettings);
  useHeaderButtons(navigation);

  const shouldClose = useIsFocused() && downloads.length === 0;
  useEffect(() => {
    if (shouldClose) navigation.pop();
  }, [shouldClose, navigation]);

  const deleteOne = ({ url, itemUuid, fileName }: AudioDownload) =>
    confirmDelete(
      'Delete download',
      'Are you sure you want to delete this downloaded audio file?',
      'Delete',
      () => {
        Analytics.saveEvent({ event: 'AudioDownloadDeleted', attributes: { URL: url, UUID: itemUuid } });
        dispatch(deleteDownload({ url, fileName }));
      },
    );

  return (
    <DownloadsScreenView
      downloads={[...downloads].reverse()}
      settings={settings}
      handlePressItem={(itemUuid, url) => dispatch(playAudio(itemUuid, url, 'Downloads'))}
      handlePressDelete={deleteOne}
    />
  );
}

function useHeaderButtons(navigation: ScreenNavigation) {
  const dispatch = useAppDispatch();
  const { navBarTintColor } = useAppSelector(getNavigationSettings);
  const tintColor = roleOr(navBarTintColor, useAppSelector(getAppTitleBarFontColor));

  useLayoutEffect(() => {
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
