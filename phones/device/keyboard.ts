// Tells the app of the keyboard on the screen: `RCTKeyboardObserver.mm`, `ReactRootView.java`.
import type { Subject } from '../types';
import { model, screen } from '../views/screen';

export const keyboard: Subject = ({ os, views, emit }) => {
  views.onKeyboard(isOpen => {
    const { width } = screen;
    const name = isOpen ? 'Show' : 'Hide';
    if (os === 'android') {
      const height = isOpen ? model.keyboard - model.insets.bottom : 0;
      const endCoordinates = { screenX: 0, screenY: views.keyboardTop, width, height };
      emit(`keyboardDid${name}`, { endCoordinates, easing: 'keyboard', duration: 0 });
      return;
    }
    const endCoordinates = { screenX: 0, screenY: views.keyboardTop, width, height: model.keyboard };
    for (const time of ['Will', 'Did'])
      emit(`keyboard${time}${name}`, { endCoordinates, easing: 'keyboard', duration: 250 });
  });
  return {};
};
