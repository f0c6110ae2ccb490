// Light and dark mode, and the status bar above the app.
import type { AnyFunction, Subject } from '@/phones/types';
import { model } from '@/phones/views/screen';
import { openStored } from './stored';

declare module '@/phones/types' {
  interface Controls {
    /** Switches the phone to dark mode, or back. */
    darken(isDark: boolean): void;
    readStatusBar(): StatusBar;
  }
}

export interface StatusBar {
  isHidden: boolean;
  /** The time and the symbols are white. */
  isLight: boolean;
}

export const appearance: Subject = phone => {
  const { os, emit } = phone;
  const settings = openStored(phone, 'appearance', { isDark: false });
  /** What the app has chosen for itself, instead of the phone's setting. */
  let chosen: string | undefined;
  const getColorScheme = () => chosen ?? (settings.value.isDark ? 'dark' : 'light');
  const change = (apply: () => void) => {
    const before = getColorScheme();
    apply();
    if (getColorScheme() !== before) emit('appearanceChanged', { colorScheme: getColorScheme() });
  };
  let style: string | undefined;
  let isHidden = false;

  return {
    controls: {
      darken: isDark =>
        change(() => {
          settings.value = { isDark };
          settings.save();
        }),
      readStatusBar: () => ({
        isHidden,
        isLight: style === 'light-content' || (style !== 'dark-content' && getColorScheme() === 'dark'),
      }),
    },
    reactNative: {
      Appearance: {
        getColorScheme,
        setColorScheme: (scheme: string) =>
          change(() => {
            chosen = scheme === 'unspecified' ? undefined : scheme;
          }),
      },
      StatusBarManager: {
        getConstants: () => ({
          HEIGHT: model.insets.top,
          ...(os === 'android' && { DEFAULT_BACKGROUND_COLOR: 0 }),
        }),
        setStyle(next: string) {
          style = next;
        },
        setHidden(shouldHide: boolean) {
          isHidden = shouldHide;
        },
        ...(os === 'ios' && { getHeight: (receive: AnyFunction) => receive({ height: model.insets.top }) }),
      },
    },
  };
};
