import { IconType } from '@/app/design/icons/iconType';
import { MessageScreen } from './MessageScreen';

/** Stands where a church's content still has a list of favourites. */
export const FavoritesDeprecatedScreen = () => (
  <MessageScreen
    icon="AlertTriangle"
    iconType={IconType.SVG}
    headerText="Sorry!"
    messageText="The favorites feature is no longer available"
  />
);
