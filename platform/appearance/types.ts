export type ColorScheme = 'light' | 'dark';

export interface StatusBar {
  /** Behind the time and the signs. Of no effect where the app shows through: on iPhones and newer Androids. */
  color?: string;
  /** How the time and the signs are drawn: "light" reads well on dark. */
  style?: ColorScheme;
  /** The whole bar. */
  hidden?: boolean;
}

/** What the owner of the phone has chosen. A component that asks draws anew when it changes. */
export type UseColorScheme = () => ColorScheme;

/** Changes what it names and leaves the rest as it is. */
export type SetStatusBar = (look: StatusBar) => void;

/** Lays a look over the one that is set, until the returned function is called. */
export type PushStatusBar = (look: Omit<StatusBar, 'hidden'>) => () => void;
