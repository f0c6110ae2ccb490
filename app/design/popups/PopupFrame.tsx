import { PopupContent, type PopupContentProps } from './PopupContent';
import { PopupLayer } from './PopupLayer';
import { popupName } from './popupMessage';

/** A popup for screens that are themselves transparent modals. */
export const PopupFrame = (popup: PopupContentProps) => (
  <PopupLayer role="dialog" aria-modal aria-label={popupName(popup.header, popup.messages)}>
    <PopupContent {...popup} />
  </PopupLayer>
);
