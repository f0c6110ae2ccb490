export type ColorScheme = 'light' | 'dark';

export interface StatusBar {
  /**
   * Behind the time and the icons. Has no effect on iPhones and newer Androids, where the app shows through.
   */
  color?: string;
  /** The color of the time and the icons: "light" reads well on dark. */
  style?: ColorScheme;
  /** The whole bar. */
  hidden?: boolean;
}

/** The user's setting. A component that calls it re-renders when it changes. */
export type UseColorScheme = () => ColorScheme;

/** Changes what it names and leaves the rest as it is. */
export type SetStatusBar = (look: StatusBar) => void;

/** Overrides the style that is set, until the returned function is called. */
export type PushStatusBar = (look: Omit<StatusBar, 'hidden'>) => () => void;
