// The profile's MY LIST tab: the downloads and the bookmarks, or a placeholder.
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { lazyIllustration } from '@/app/artwork/lazyIllustration';
import { featureFlags } from '@/app/core/config/flags';
import { CircleMask } from '@/app/design/basics/CircleMask';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { Indicator } from '@/app/design/buttons/Indicator';
import type { Settings } from '@/app/design/church/settings';
import { IconType } from '@/app/design/icons/iconType';
import {
  ProfileTabPlaceholder,
  profileTabPlaceholderPadding,
} from '@/app/design/placeholders/ProfileTabPlaceholder';
import { Colors } from '@/app/design/tokens/colors';
import { ListHeader } from '@/app/lists/ListHeader';
import { ListErrorState } from '@/app/lists/ListStates';
import type { AudioDownload } from '@/app/media/downloads/audioDownloads';
import { DownloadsSummaryListItem } from '@/app/media/downloads/DownloadsSummaryListItem';
import { type CardHandlers, MyBookmarksList } from './MyBookmarksList';
import type { MyListEntry } from './mergeBookmarks';

/**
 * The card handlers are passed on to the grid as they are. For `bookmarks`, undefined and an empty
 * list differ: the first shows a spinner or an error, the second a placeholder.
 */
export interface MyListProps extends CardHandlers {
  appPrimaryColor: string;
  /**
   * When false, neither downloads nor bookmarks are shown, even if they are passed in.
   */
  signedIn: boolean;
  /** Undefined until they are known. */
  bookmarks?: readonly MyListEntry[];
  /** More are expected from the server. */
  areBookmarksIncomplete?: boolean;
  /**
   * Wins over `areBookmarksIncomplete`: the error replaces the spinner.
   */
  haveBookmarksFailed?: boolean;
  /** Loads the bookmarks that have failed. */
  onTryAgain?(): void;
  /**
   * May include downloads still in progress. They count in the number shown, but not in the total
   * size.
   */
  audioDownloads?: readonly AudioDownload[];
  settings: Settings;
  onSignIn(): void;
  onPressDownloads(): void;
  /** Scrolls with the rest. */
  header?: ReactElement;
}

const isRefreshed = featureFlags.APP_UI_REFRESH();

/**
 * The import sits inside a function, so the illustration isn't loaded along with this module.
 */
const Illustration = lazyIllustration(() => import('@/app/artwork/illustrations/ProfileMyListIllustration'));

/**
 * One shared array, because `MyBookmarksList` memoizes its rows by the identity of `data`. A new
 * empty array on each render would defeat that.
 */
const none: readonly never[] = [];

/**
 * Everything scrolls in a single list: the downloads are part of its header, the bookmarks are its
 * data, and a placeholder, spinner or error stands in for the cards or follows them.
 */
export function MyList({
  appPrimaryColor,
  signedIn,
  bookmarks,
  areBookmarksIncomplete = false,
  haveBookmarksFailed = false,
  onTryAgain = () => {},
  audioDownloads = none,
  settings,
  onSignIn,
  onPressDownloads,
  header,
  ...cardHandlers
}: MyListProps) {
  const hasDownloads = signedIn && audioDownloads.length > 0;

  // Serves two places: instead of the cards when there are none, and below them when some are
  // there. Gives null once nothing is missing.
  function renderMissing() {
    if (haveBookmarksFailed) {
      // With three bookmarks on screen the message speaks of "other bookmarks", as those three did
      // load.
      const which = bookmarks?.length ? 'other bookmarks' : 'bookmarks';
      return <ListErrorState message={`Your ${which} couldn't be loaded.`} onTryAgain={onTryAgain} />;
    }
    return areBookmarksIncomplete || !bookmarks ? <Loading /> : null;
  }

  // The order of the checks matters. Signing in comes first, then bookmarks that failed or aren't
  // known, and only after that may a placeholder say that there are none.
  function renderEmpty() {
    const signInPrompt = <SignInPrompt {...{ appPrimaryColor, signedIn, onSignIn }} />;
    if (!signedIn) return signInPrompt;
    if (haveBookmarksFailed || !bookmarks) return renderMissing();
    // The refreshed look leaves the space below the downloads blank. The older one explains there
    // that bookmarks are still to come.
    if (isRefreshed) return hasDownloads ? null : <NoContent appPrimaryColor={appPrimaryColor} />;
    // The prompt is reused for a signed-in user, for whom it has no button and is a plain
    // placeholder.
    return hasDownloads ? <NoBookmarks /> : signInPrompt;
  }

  // `data` falls back to `none` both when signed out and while the bookmarks are unknown. The
  // footer needs at least one bookmark; otherwise the same spinner or error would appear twice, as
  // `empty` and as footer.
  return (
    <MyBookmarksList
      {...cardHandlers}
      appPrimaryColor={appPrimaryColor}
      data={(signedIn && bookmarks) || none}
      header={
        <>
          {header}
          {hasDownloads && (
            <>
              {isRefreshed && <ListHeader title="MY DOWNLOADS" containerStyle={styles.title} />}
              <DownloadsSummaryListItem
                count={audioDownloads.length}
                fileSize={getTotalSize(audioDownloads)}
                settings={settings}
                onPress={onPressDownloads}
              />
            </>
          )}
        </>
      }
      empty={renderEmpty()}
      footer={signedIn && bookmarks?.length ? renderMissing() : null}
    />
  );
}

/**
 * An unknown size counts as 0. With sizes of 5 and 3, one unknown and one of 9 in progress, the
 * total is 8.
 */
const getTotalSize = (downloads: readonly AudioDownload[]) =>
  downloads.reduce((sum, { inProgress, fileSize = 0 }) => (inProgress ? sum : sum + fileSize), 0);

const Loading = () => (
  <View style={styles.loading}>
    <Indicator size="large" color={Colors.GREY} />
  </View>
);

type PromptProps = Pick<MyListProps, 'appPrimaryColor' | 'signedIn' | 'onSignIn'>;

/**
 * Without a button once signed in. Where the dark-mode flag is on, the button gets no background
 * color from here, so `ActionButton` decides on it.
 */
const SignInPrompt = ({ appPrimaryColor, signedIn, onSignIn }: PromptProps) => (
  <ProfileTabPlaceholder
    {...(isRefreshed
      ? {
          title: 'My Downloads & Bookmarks',
          subtitle: 'Sign in or Register to revisit your downloaded items & bookmarks',
          renderGraphic: () => <Illustration appPrimaryColor={appPrimaryColor} size={120} />,
        }
      : {
          title: 'Bookmarks & Downloads',
          subtitle: 'Your bookmarked content and audio downloads will appear here.',
          renderGraphic: () => (
            <View style={styles.graphics}>
              <CircleMask icon="BookmarkAdded" iconType={IconType.SVG} size={56} />
              <CircleMask icon="Download" iconType={IconType.SVG} size={44} containerStyle={styles.second} />
            </View>
          ),
        })}
    renderButton={
      signedIn
        ? undefined
        : () => (
            <ActionButton
              label="SIGN IN OR REGISTER"
              onPress={onSignIn}
              backgroundColor={featureFlags.DARK_MODE() ? undefined : appPrimaryColor}
            />
          )
    }
  />
);

/**
 * Used only in the older look, when there are downloads but no bookmarks.
 */
const NoBookmarks = () => (
  <ProfileTabPlaceholder
    title="Bookmarks"
    subtitle="Your bookmarks will appear here."
    renderGraphic={() => <CircleMask icon="BookmarkAdded" iconType={IconType.SVG} />}
  />
);

/**
 * Used only in the refreshed look, for a signed-in user with neither downloads nor bookmarks.
 */
const NoContent = ({ appPrimaryColor }: Pick<MyListProps, 'appPrimaryColor'>) => (
  <ProfileTabPlaceholder
    title="My Downloads & Bookmarks"
    subtitle="You currently don’t have any downloaded items & bookmarks"
    renderGraphic={() => <Illustration appPrimaryColor={appPrimaryColor} size={120} />}
  />
);

/**
 * The title's margin of 18 lines it up with the bookmarks' heading, which in the refreshed look
 * has 16 / 2 + 10. The negative margin lets the second circle overlap the first.
 */
const styles = StyleSheet.create({
  loading: { paddingTop: profileTabPlaceholderPadding },
  title: { marginTop: 24, marginHorizontal: 18 },
  graphics: { flexDirection: 'row' },
  second: { marginLeft: -15 },
});
