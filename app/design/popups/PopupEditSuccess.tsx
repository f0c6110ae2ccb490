/*
 * Confirms in an overlay that the details were updated. The OK button and the back key both call
 * `onOK`, and the caller hides the popup through `visible`.
 */
import { PopupContent } from './PopupContent';
import { PopupOverlay } from './PopupOverlay';

interface Props {
  visible?: boolean;
  appPrimaryColor: string;
  onOK(): void;
}

/**
 * Both the visible heading and the overlay's accessible label.
 */
const header = 'Your details have been updated.';

export const PopupEditSuccess = ({ visible, appPrimaryColor, onOK }: Props) => (
  <PopupOverlay visible={visible} label={header} onRequestClose={onOK}>
    <PopupContent
      icon="ui-tick"
      iconSize={40}
      circleBGColor={appPrimaryColor}
      header={header}
      buttons={[{ label: 'OK', color: appPrimaryColor, onPress: onOK }]}
    />
  </PopupOverlay>
);
