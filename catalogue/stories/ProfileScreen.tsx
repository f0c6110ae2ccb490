import { ProfileTabRoutes } from '@/app/profile/names';
import { ProfileScreenView, type ProfileScreenViewProps } from '@/app/profile/screen/ProfileScreenView';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { message } from '@/catalogue/fixtures/messages';
import { myGivingFixture } from '@/catalogue/fixtures/myGiving';
import { myListFixture } from '@/catalogue/fixtures/myList';
import { emptySettings } from '@/catalogue/fixtures/settings';
import { CustomColors } from '@/catalogue/support/CustomColors';

const routes = Object.values(ProfileTabRoutes);

const profileScreenFixture: ProfileScreenViewProps = {
  signedIn: false,
  networkStatus: true,
  userName: '',
  greeting: 'Good morning',
  avatar: '',
  wallpaper: '',
  appPrimaryColor: CustomColors.TENANT_GREEN,
  badgeCount: 0,
  tabNavigationState: { index: 0, routes },
  inbox: {
    messages: [],
    fetching: false,
    hasFailed: false,
    settings: emptySettings,
    open: action('open'),
    onTryAgain: action('onTryAgain'),
    openMessageActionMenu: action('openMessageActionMenu'),
    openPushCategoryModal: action('openPushCategoryModal'),
  },
  myList: { ...myListFixture, bookmarks: [], audioDownloads: [] },
  myGiving: myGivingFixture,
  viewProfile() {},
  onEditProfile: action('Edit profile'),
  onSignIn: action('Sign in'),
  handleTabIndexChange: action('Change tab'),
};

const time = '2021-06-28T02:27:16.145Z';
const sent = { ...message, scheduled_at: time, updated_at: time, body_type: 'default' };
const messages = [
  { ...sent, uuid: 'a', title: 'Church this Sunday', subtitle: "Please don't be late", read_at: null },
  { ...sent, uuid: 'b', title: 'Give donation', subtitle: 'Give $100', read_at: time },
];

const member = { signedIn: true, userName: 'Hannah Marsh' };
const longName =
  'Amelia Bethan Carina Delphi Elinor Flavia Gwenda Hester Imogen Judith Keziah Louisa Miriam Noelle Odette ' +
  'Phoebe Quilla Rowena Sabine Thekla Ursula Verity Willa Xena Yva Featherstonehaughcholmondeleybrooke';
const onMyList = { tabNavigationState: { index: 1, routes }, badgeCount: 6 };

const variants: Record<string, Partial<ProfileScreenViewProps>> = {
  'Signed out': {},
  'Signed out with messages': { inbox: { ...profileScreenFixture.inbox, messages } },
  'Signed out and offline': { networkStatus: false },
  'Signed in': member,
  'Signed in with long name': { ...member, userName: longName },
  'Signed in and offline': { ...member, networkStatus: false },
  'Signed out and MyList selected': onMyList,
  'Signed in and MyList selected': { ...onMyList, signedIn: true },
};

const stories: StoryFunction = storiesOf => {
  for (const [name, props] of Object.entries(variants)) {
    storiesOf('Screens|Profile').add(name, () => <ProfileScreenView {...profileScreenFixture} {...props} />);
  }
};

export default stories;
