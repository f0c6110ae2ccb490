// The stories for full and shallow snapshot rendering. Each entry contributes only its registered stories.
import type { StoryFunction } from './engine/stories';
import { storiesIn, type Title } from './places';
import { registerCatalogueStories } from './registry';
import { titles } from './titles';

/**
 * Takes a test of a registration's title and first story, and gives a story function for those
 * that pass. Both helpers below are built on it. `first` tells apart the files that share a title:
 * "Assets|Images/SVG" appears in the list several times, once with "Audio", once with "Bookmark"
 * and so on. Since such entries are found by the name of a first story, renaming that story, or
 * putting another before it, means changing the entry here as well.
 */
const storiesAt = storiesIn(registerCatalogueStories);

/**
 * Titles must match exactly, so "Components|Button" doesn't bring in "Components|Button/Camera".
 * Several titles make a single entry, which holds the stories of them all. `Title` lets the
 * compiler check the spelling, but not that stories are registered there, and `storiesFrom` takes
 * its story as a plain string. The catalogue run covers that: it stops with an error when an entry
 * yields no stories and names the entry by its place, counted from one.
 */
const storiesUnder = (...wanted: Title[]): StoryFunction => storiesAt(({ title }) => wanted.includes(title));

/** Those that one file brings to a title that several share, by the first of them. */
const storiesFrom = (wanted: Title, story: string): StoryFunction =>
  storiesAt(({ title, first }) => title === wanted && first === story);

/**
 * The slash belongs to the prefix: "Components|Cue/" matches the titles below it but not a bare
 * "Components|Cue". A title with this prefix that is added to `titles` joins the snapshots without
 * a change here, unlike the others, which are listed by hand. They are spread into one
 * `storiesUnder` call and so count as one entry, which is empty only if none of them has stories.
 * They keep the place of that entry among the rest.
 */
const cueTitles = titles.filter(title => title.startsWith('Components|Cue/'));

/** Rendered in full. */
export const storyShotStories: StoryFunction[] = [
  storiesUnder('Components|Popup/AcceptTermsAndConditions'),
  storiesUnder('Components|Item/Action Bar Button/Audio'),
  storiesFrom('Assets|Images/SVG', 'Audio'),
  storiesUnder('Screens|Audio Player'),
  storiesUnder('Components|Modal Back Button'),
  storiesUnder('Components|Badge'),
  storiesUnder('Components|Card parts/Body'),
  storiesFrom('Components|Button/Bookmark', 'Large On'),
  storiesFrom('Components|Button/Bookmark', 'Small Add'),
  storiesUnder('Components|Popup/BookmarkItemNotFound'),
  storiesUnder('Components|Bookmarks'),
  storiesFrom('Assets|Images/SVG', 'Bookmark'),
  storiesFrom('Assets|Images/SVG', 'Campus Choice'),
  storiesFrom('Assets|Images/SVG', 'Notification Bell'),
  storiesFrom('Assets|Images/SVG', 'Personal Profile'),
  storiesUnder('Components|CallToAction'),
  storiesUnder('Components|Button/Camera'),
  storiesUnder('Components|Campus Option'),
  storiesUnder('Components|Popup/ConfirmCloseProfile'),
  storiesUnder('Components|Popup/ConfirmDeleteAll'),
  storiesUnder('Screens|CreateProfileCtaScreen'),
  storiesUnder(...cueTitles),
  storiesFrom('Components|Item|Header', 'Detail Event'),
  storiesUnder('Screens|Close Profile'),
  storiesFrom('Components|Item|Header', 'Detail Full'),
  storiesFrom('Components|Item|Header', 'Detail Plain'),
  storiesFrom('Components|Item|Header', 'Detail Square with video thumb and image'),
  storiesFrom('Components|Button', 'Downloads delete all'),
  storiesUnder('Components|DropdownAlert'),
  storiesUnder('Screens|EmptyContainersScreen'),
  storiesUnder('Components|Popup/Error'),
  storiesUnder('Components|List header'),
  storiesUnder('Components|List item/Featured Event'),
  storiesFrom('Components|Button', 'FlatButton'),
  storiesFrom('Components|Item|Header', 'Full event'),
  storiesUnder('Components|ImageCarousel'),
  storiesUnder('Screens|Modal'),
  storiesUnder('Components|Image Upload Panel'),
  storiesUnder('Components|Card/Impact'),
  storiesUnder('Components|Item/Image Header'),
  storiesUnder('Components|Item/Header'),
  storiesUnder('Components|KeyMetrics'),
  storiesUnder('Components|List item/Audio'),
  storiesUnder('Components|List item/Download'),
  storiesUnder('Components|List item/Downloads'),
  storiesUnder('Components|List item/Event'),
  storiesUnder('Components|List item/Photo'),
  storiesUnder('Components|List item/Text'),
  storiesUnder('Components|Messages'),
  storiesUnder('Components|Card/Mini'),
  storiesUnder('Components|MiniPlayer'),
  storiesFrom('Components|MyGiving', 'Offline'),
  storiesUnder('Components|MyList'),
  storiesUnder('Screens|NewFeatureAvailable'),
  storiesUnder('Components|Offline Menu'),
  storiesUnder('Components|Onboarding Prompt'),
  storiesUnder('Components|Overlay'),
  storiesUnder('Components|Popup/PopupEditSuccess'),
  storiesUnder('Screens|Popup'),
  storiesUnder('Components|Popup/PopupUnsavedChanges'),
  storiesUnder('Components|Popup/ProfilePrompt'),
  storiesUnder('Components|Push Category Option'),
  storiesUnder('Components|Button/ShareButton'),
  storiesUnder('Components|SheetChip'),
  storiesUnder('Components|SheetChips'),
  storiesUnder('Components|Snackbar'),
  storiesUnder('Components|SnackbarBottom'),
  storiesUnder('Components|Tenant'),
  storiesUnder('Components|TransactionList'),
  storiesUnder('Components|Popup/UpdateLocationPermissionSetting'),
  storiesFrom('Components|Item|Header', 'Video audio: Video'),
  storiesUnder('Components|Popup/DarkModeWhatsNew'),
  storiesUnder('Components|Popup/WelcomeModal'),
  storiesUnder('Components|YearlyTotals'),
  storiesUnder('Components|Tag'),
  storiesUnder('Components|Verify Email/VerifyEmailBanner'),
  storiesUnder('Components|Popup/VerifyEmailModal'),
  storiesFrom('Components|Card parts', 'Footer'),
  storiesFrom('Components|Card parts', 'Preview'),
];

/** Rendered one level deep. */
export const shallowStoryShotStories: StoryFunction[] = [
  storiesUnder('Components|Card/Default'),
  storiesUnder('Screens|Default'),
  storiesUnder('Screens|Downloads'),
  storiesUnder('Screens|DynamicHomeScreen'),
  storiesUnder('Screens|ErrorScreen'),
  storiesUnder('Components|Card/Event'),
  storiesUnder('Screens|Events'),
  storiesUnder('Screens|Giving Statements'),
  storiesUnder('Components|Card/Intro'),
  storiesUnder('Screens|Item'),
  storiesUnder('Screens|Message'),
  storiesFrom('Screens|Sign in', 'Mobile number'),
  storiesUnder('Screens|Profile edit'),
  storiesUnder('Screens|Profile'),
  storiesFrom('Screens|Sign in', 'Register'),
  storiesFrom('Screens|Sign in', 'Security Code'),
  storiesUnder('Components|Card/Special'),
];
