// The catalogue's story registry. To add stories:
//
// 1. Write `stories/<Component>.tsx`, one file for each component. Its default export registers them:
//
//      const stories: StoryFunction = storiesOf =>
//        storiesOf('Components|Badge')
//          .add('Green Badge', () => <CountBadge count={3} color={CustomColors.TENANT_GREEN} />)
//          .add('Red Badge', …);
//      export default stories;
//
//    or is one component with many variants (a gallery of `StorySection`s), or a record of components.
//    Knobs (`text('label', 'Press me')`) and callbacks (`action('press')`) come from `engine/`.
// 2. Add it to the list below: a story function as it is, a gallery in `gallery(title, story, …)`, a record
//    in `storyMap(title, …)`. Add a new title to `titles.ts` too, which sets the order of titles and stories.
// 3. `npm run catalogue -- --only "Components|Badge"` opens them in every look and saves screenshots.
import { type StoriesOf, type StoryFunction, storiesOf } from './engine/stories';
import { gallery, registerInPlace, storyMap } from './places';
import actionBarButton from './stories/ActionBarButton';
import { ActionButtons } from './stories/ActionButton';
import { BookmarkCue } from './stories/AnchoredCue';
import {
  ArticleBulletPoints,
  ArticleLines,
  ArticleParagraphs,
  Articles,
  ArticleTexts,
} from './stories/Article';
import audioListItem from './stories/AudioListItem';
import audioPlayer from './stories/AudioPlayer';
import { AvatarGallery } from './stories/Avatar';
import backButton from './stories/BackButton';
import banner from './stories/Banner';
import bookmarkButton from './stories/BookmarkButton';
import { SheetWithButton, sheetStories } from './stories/BottomSheet';
import callToAction from './stories/CallToAction';
import cameraButton from './stories/CameraButton';
import campusOption from './stories/CampusOption';
import cardBody from './stories/CardBody';
import { cardPartStories } from './stories/CardParts';
import { defaultCard, eventCard, introCard, specialCard } from './stories/Cards';
import { CircleMaskGallery } from './stories/CircleMask';
import closeProfileView from './stories/CloseProfileView';
import colorPicker from './stories/ColorPicker';
import colorTag from './stories/ColorTag';
import countBadge from './stories/CountBadge';
import createProfileCtaScreen from './stories/CreateProfileCtaScreen';
import cropper from './stories/Cropper';
import cue from './stories/Cue';
import { Dateboxes } from './stories/Datebox';
import defaultScreen from './stories/DefaultScreen';
import deleteItemsButton from './stories/DeleteItemsButton';
import deviceCalendar from './stories/DeviceCalendar';
import downloadBar from './stories/DownloadBar';
import downloads from './stories/Downloads';
import dropdownAlert from './stories/DropdownAlert';
import { DropdownFields } from './stories/DropdownField';
import dynamicHomeScreen from './stories/DynamicHomeScreen';
import errorScreen from './stories/ErrorScreen';
import eventsScreen from './stories/EventsScreen';
import featuredEventListItem from './stories/FeaturedEventListItem';
import finder from './stories/Finder';
import flatButton from './stories/FlatButton';
import { FontIconGallery } from './stories/FontIcons';
import { FontWeights } from './stories/FontWeights';
import { FormInputs } from './stories/FormInput';
import fullScreens from './stories/FullScreens';
import givingStatements, { GivingStatementRows } from './stories/GivingStatements';
import { Glyphs } from './stories/Glyphs';
import { moduleStoryFunctions } from './stories/hmt/list';
import { IconLabelGallery } from './stories/IconLabel';
import {
  AssetIconGallery,
  ImageIconGallery,
  StreamlineIconGallery,
  SvgIconGallery,
  UnicodeGallery,
} from './stories/Icons';
import { Illustrations, illustrationStories } from './stories/Illustrations';
import imageCarousel from './stories/ImageCarousel';
import imageUploadPanel from './stories/ImageUploadPanel';
import impactCard from './stories/ImpactCard';
import { Indicators } from './stories/Indicator';
import { InputRows } from './stories/InputRow';
import item from './stories/Item';
import itemHeaders from './stories/ItemHeaders';
import itemPictureHeaders from './stories/ItemPictureHeaders';
import keyMetrics from './stories/KeyMetrics';
import { htmlLegalStories, legalStories } from './stories/LegalDocuments';
import { LinkTexts } from './stories/LinkText';
import listEnds from './stories/ListEnds';
import listItemEvent from './stories/ListItemEvent';
import listItemPhoto from './stories/ListItemPhoto';
import listItemText from './stories/ListItemText';
import { Chevrons, ListItems, RowFrames } from './stories/ListRow';
import { MediaButtons } from './stories/MediaButton';
import mediaTimeStamp from './stories/MediaTimeStamp';
import { messageStories } from './stories/Message';
import messageList from './stories/MessageList';
import miniCard from './stories/MiniCard';
import myGiving, { GivingStatementsCards, YearlyTotalsGallery } from './stories/MyGiving';
import myList from './stories/MyList';
import navigation from './stories/Navigation';
import newFeatureAvailable from './stories/NewFeatureAvailable';
import { NoteInputs } from './stories/NoteInput';
import onboarding from './stories/Onboarding';
import { OverlayLabels } from './stories/OverlayLabel';
import pdf from './stories/Pdf';
import { PickerOptions } from './stories/PickerOption';
import { PickerSelects } from './stories/PickerSelect';
import { PngImageGallery } from './stories/Pictures';
import placeholders from './stories/Placeholders';
import playlistCarousel from './stories/PlaylistCarousel';
import { pollStories } from './stories/Polls';
import { OpenPopupOverlay, PopupContents } from './stories/PopupContent';
import popups from './stories/Popups';
import { ProfileAvatarButtonStory } from './stories/ProfileAvatarButton';
import profileEdit from './stories/ProfileEdit';
import profileScreen from './stories/ProfileScreen';
import pushCategoryOption from './stories/PushCategoryOption';
import relatedItems from './stories/RelatedItems';
import { SecurityCodeInputs } from './stories/SecurityCodeInput';
import settings from './stories/Settings';
import { ProfileRows, SettingsSection } from './stories/SettingsRows';
import shareButton from './stories/ShareButton';
import sheetChips from './stories/SheetChips';
import { LongSheetList, sheetListStories } from './stories/SheetList';
import signIn from './stories/SignIn';
import snackbarBottom from './stories/SnackbarBottom';
import splashScreen from './stories/SplashScreen';
import { StatusDots } from './stories/StatusDot';
import testerMenu from './stories/TesterMenu';
import theme from './stories/Theme';
import toast from './stories/Toast';
import transactions, { TransactionCards } from './stories/Transactions';
import { verifyEmailBanner, verifyEmailPopup } from './stories/VerifyEmail';
import videoControls from './stories/VideoControls';
import { videoModalStories } from './stories/VideoModal';
import { videoPlaybackStories } from './stories/VideoPlayback';
import videoPlayer from './stories/VideoPlayer';
import { webPageStories } from './stories/WebPages';
import webViewSheet from './stories/WebViewSheet';

/**
 * The order here is not the final one, but it counts where `storyOrder` is silent. Entries with
 * one title are gathered in this order, such as the six galleries of 'Assets|Icons', and a story
 * that isn't named there takes the place of the one gathered before it, even from another entry.
 * With an order of A, C and gathered stories C, d, A, b, the places are 1, 1, 0, 0, which gives A,
 * b, C, d. An unnamed story at the very start gets −1 and comes first. So put an entry behind the
 * one that its unnamed stories should follow.
 */
const storyFunctions: StoryFunction[] = [
  gallery('Assets|Icons', 'SVG', SvgIconGallery),
  gallery('Assets|Icons', 'Font', FontIconGallery),
  gallery('Assets|Icons', 'Streamline', StreamlineIconGallery),
  gallery('Assets|Icons', 'Asset', AssetIconGallery),
  gallery('Assets|Icons', 'Image', ImageIconGallery),
  gallery('Assets|Icons', 'Unicode', UnicodeGallery),
  gallery('Assets|Images', 'PNG', PngImageGallery),
  storyMap('Assets|Images/SVG', illustrationStories),
  gallery('Assets|Fonts', 'Weights', FontWeights),
  gallery('Components|Article', 'Article', Articles),
  gallery('Components|Article', 'BulletPoint', ArticleBulletPoints),
  gallery('Components|Article', 'Line', ArticleLines),
  gallery('Components|Article', 'Text', ArticleTexts),
  gallery('Components|Article', 'Paragraph', ArticleParagraphs),
  gallery('Components|Link', 'Link', LinkTexts),
  gallery('Components|Popup', 'PopupContent', PopupContents),
  gallery('Components|Popup', 'PopupOverlay', OpenPopupOverlay),
  popups,
  cue,
  downloadBar,
  dropdownAlert,
  gallery('Components|Avatar', 'Avatar', AvatarGallery),
  gallery('Components|Button', 'Profile', ProfileAvatarButtonStory),
  gallery('Components|Button', 'Action', ActionButtons),
  gallery('Components|Button', 'Media', MediaButtons),
  deleteItemsButton,
  flatButton,
  gallery('Components|CircleMask', 'CircleMask', CircleMaskGallery),
  gallery('Components|Datebox', 'Datebox', Dateboxes),
  gallery('Components|IconLabel', 'IconLabel', IconLabelGallery),
  gallery('Components|Indicator', 'Indicator', Indicators),
  gallery('Components|Label', 'Label', OverlayLabels),
  backButton,
  countBadge,
  bookmarkButton,
  cameraButton,
  shareButton,
  gallery('Components|Form', 'Input', FormInputs),
  gallery('Components|Form', 'Dropdown', DropdownFields),
  gallery('Components|Form', 'SecurityCode', SecurityCodeInputs),
  gallery('Components|Form', 'InputRow', InputRows),
  gallery('Components|Picker', 'Option', PickerOptions),
  gallery('Components|Picker', 'Select', PickerSelects),
  storyMap('Components|Sheet', sheetStories),
  storyMap('Components|SheetList', sheetListStories),
  banner,
  snackbarBottom,
  toast,
  placeholders,
  deviceCalendar,
  pdf,
  videoPlayer,
  campusOption,
  pushCategoryOption,
  sheetChips,
  actionBarButton,
  audioListItem,
  callToAction,
  itemHeaders,
  itemPictureHeaders,
  createProfileCtaScreen,
  profileEdit,
  onboarding,
  finder,
  fullScreens,
  dynamicHomeScreen,
  errorScreen,
  newFeatureAvailable,
  splashScreen,
  gallery('Components|List item', 'Default', ListItems),
  listItemText,
  storyMap('Components|Card parts', cardPartStories),
  cardBody,
  defaultCard,
  eventCard,
  specialCard,
  introCard,
  impactCard,
  keyMetrics,
  featuredEventListItem,
  gallery('Components|Dot', 'Default', StatusDots),
  listItemPhoto,
  listItemEvent,
  messageList,
  miniCard,
  myList,
  myGiving,
  gallery('Components|YearlyTotals', 'YearlyTotals', YearlyTotalsGallery),
  gallery('Components|Giving Statements', 'Card', GivingStatementsCards),
  gallery('Components|Giving Statements', 'ListCard', GivingStatementRows),
  givingStatements,
  gallery('Components|Transactions', 'TransactionCard', TransactionCards),
  transactions,
  audioPlayer,
  downloads,
  verifyEmailBanner,
  verifyEmailPopup,
  mediaTimeStamp,
  imageCarousel,
  imageUploadPanel,
  cropper,
  relatedItems,
  videoControls,
  playlistCarousel,
  webViewSheet,
  eventsScreen,
  listEnds,
  item,
  defaultScreen,
  navigation,
  gallery('Look|Lists', 'Row frame', RowFrames),
  gallery('Look|Lists', 'Chevron', Chevrons),
  profileScreen,
  closeProfileView,
  settings,
  colorPicker,
  testerMenu,
  colorTag,
  gallery('Look|Settings rows', 'Profile', ProfileRows),
  gallery('Look|Settings rows', 'Section', SettingsSection),
  gallery('Look|Note', 'All states', NoteInputs),
  gallery('Look|Cue', 'Anchored', BookmarkCue),
  gallery('Look|Sheet', 'With its button', SheetWithButton),
  gallery('Look|Sheet', 'Long list', LongSheetList),
  storyMap('Look|Web pages', webPageStories),
  storyMap('Screens|Popup', legalStories),
  storyMap('Look|Legal documents', htmlLegalStories),
  signIn,
  storyMap('Look|Video modal', videoModalStories),
  storyMap('Look|Video container', videoPlaybackStories),
  storyMap('Screens|Message', messageStories),
  storyMap('Look|Polls', pollStories),
  gallery('Look|Glyphs', 'All', Glyphs),
  gallery('Look|Illustrations', 'All', Illustrations),
  theme,
  ...moduleStoryFunctions,
];

/**
 * Has the shape of a `StoryFunction` itself, so it can be passed to `storiesIn` to pick from the
 * whole catalogue. The complete list is gathered before `register` gets its first story, so an
 * unknown title throws while nothing has been registered. After that, `register` is called anew
 * for each story and not once for a title, so it has to accept a title that it already knows. Two
 * stories of the same title and name are both passed on, as nothing here merges them.
 */
export const registerCatalogueStories = (register: StoriesOf) => registerInPlace(storyFunctions, register);

/**
 * Importing this module loads the story files, but registers nothing with the engine until this is
 * called. A call goes through the whole list and hands the stories to the engine's `storiesOf`,
 * and a second call would hand them over again. For galleries and story maps, it passes on
 * functions that create their elements when they are called, so registering them renders no
 * component.
 */
export const loadCatalogueStories = () => registerCatalogueStories(storiesOf);
