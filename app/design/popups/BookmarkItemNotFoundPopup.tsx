/*
 * Tells the user that an item is gone, with a single OK button whose press goes straight to
 * `onPressOK`. Nothing here hides the popup, so that is left to the caller's callback.
 */
import { useTheme } from '@/app/design/theme/useTheme';
import { PopupFrame } from './PopupFrame';
import { MessageType } from './popupMessage';

interface Props {
  appPrimaryColor: string;
  onPressOK(): void;
}

export function BookmarkItemNotFoundPopup({ appPrimaryColor, onPressOK }: Props) {
  const { text } = useTheme().themeColors;
  return (
    <PopupFrame
      icon="ui-exclamation-big"
      iconColor={text.tertiary}
      showCircle={false}
      header="Oops, this content can't be found"
      messages={[
        {
          type: MessageType.TEXT,
          text: 'Unfortunately, this content has either expired or been deleted',
        },
      ]}
      buttons={[{ label: 'OK', color: appPrimaryColor, onPress: onPressOK }]}
    />
  );
}
