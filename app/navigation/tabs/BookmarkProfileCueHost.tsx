// Asks signed-out people who press a bookmark to sign in, and remembers what they wanted to keep.
import { type ComponentProps, useContext, useEffect } from 'react';
import { BookmarkCueContext } from '../../design/buttons/BookmarkCueContext';
import type { BookmarkCueProvider } from '../../design/cues/BookmarkCueProvider';
import { ProfileCreationSource } from '../../profile/names';
import { setCreateProfileSource, setProfileCueBookmark } from '../../profile/user';
import { Analytics } from '../../shell/analytics';
import { useAppDispatch, useAppSelector } from '../../shell/hooks';
import { getActiveRoute, getActiveTabDeepRoute } from '../navigation';
import { navigationService } from '../navigationService';

type Draw = Parameters<ComponentProps<typeof BookmarkCueProvider>['render']>[0];

export function BookmarkProfileCueHost({ renderBookmarkProfileCue }: Draw) {
  const dispatch = useAppDispatch();
  const { hideCue } = useContext(BookmarkCueContext);
  const screen = `${useAppSelector(getActiveRoute)}/${useAppSelector(getActiveTabDeepRoute)}`;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the cue points at a button of the screen it was shown on
  useEffect(() => hideCue(), [screen]);

  return renderBookmarkProfileCue({
    anchor: 'bottom',
    onPress(bookmark) {
      dispatch(setProfileCueBookmark(bookmark));
      dispatch(setCreateProfileSource(ProfileCreationSource.BOOKMARK_PROFILE_CUE));
      navigationService.navigate('SignInModal');
      Analytics.saveEvent({ event: 'BookmarkProfileCueClick' });
    },
  });
}
