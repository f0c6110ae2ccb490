// Tells the app of the keyboard on the screen: `RCTKeyboardObserver.mm`, `ReactRootView.java`.
import type { Subject } from '@/phones/types';
import { model, screen } from '@/phones/views/screen';

export const keyboard: Subject = ({ os, views, emit }) => {
  views.onKeyboard(isOpen => {
    const { width } = screen;
    const covered = screen.height - views.keyboardTop;
    const name = isOpen ? 'Show' : 'Hide';
    if (os === 'android') {
      const height = Math.max(0, covered - model.insets.bottom);
      const endCoordinates = { screenX: 0, screenY: views.keyboardTop, width, height };
      emit(`keyboardDid${name}`, { endCoordinates, easing: 'keyboard', duration: 0 });
      return;
    }
    const height = covered || model.keyboard;
    const endCoordinates = { screenX: 0, screenY: views.keyboardTop, width, height };
    for (const time of ['Will', 'Did'])
      emit(`keyboard${time}${name}`, { endCoordinates, easing: 'keyboard', duration: 250 });
  });
  return {};
};
