import { IconType } from '@/app/design/icons/iconType';
import { MessageScreen } from './MessageScreen';

/** Shown where a church's content still has the deprecated favorites list. */
export const FavoritesDeprecatedScreen = () => (
  <MessageScreen
    icon="AlertTriangle"
    iconType={IconType.SVG}
    headerText="Sorry!"
    messageText="The favorites feature is no longer available"
  />
);
