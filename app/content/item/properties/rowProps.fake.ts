// The props of a property row for tests: the real user database, and a mock for every callback.
import { Settings } from '@/app/design/church/settings';
import { BlankifyItemsUserData } from '@/app/storage/userData/BlankifyItemsUserData';
import { NotesUserData } from '@/app/storage/userData/NotesUserData';
import type { PropertyProps } from './propertyProps';

export const createPropertyProps = (changes: Partial<PropertyProps> = {}): PropertyProps => ({
  uuid: 'p',
  item: 'i',
  itemUuid: 'i',
  type: 'text',
  header: null,
  icon: null,
  fields: {},
  audioStatus: null,
  primaryColor: '#000000',
  settings: new Settings(),
  userData: { userNotes: new NotesUserData(), blankifyItemsUserData: new BlankifyItemsUserData() },
  actionLookup: jest.fn(() => () => {}),
  analyticsSaveEvent: jest.fn(),
  navigateToGivingLink: jest.fn(),
  propertyToClipboard: jest.fn(),
  open: jest.fn(),
  openExternalApp: jest.fn(),
  openImageModal: jest.fn(),
  playVideo: jest.fn(),
  dispatch: jest.fn(),
  formatWebviewUrl: url => url ?? '',
  ...changes,
});
