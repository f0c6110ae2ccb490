// Actions that switch between light and dark mode. Both carry their value at the top level, not in `payload`.

export const SET_OS_COLOR_SCHEME = 'theme/SET_OS_COLOR_SCHEME';
export const SET_DARK_MODE_SETTING = 'theme/SET_DARK_MODE_SETTING';

export const setOsColorScheme = (osColorScheme: 'light' | 'dark' | null) =>
  ({ type: SET_OS_COLOR_SCHEME, osColorScheme }) as const;

export const setDarkModeSetting = (darkModeSetting: 'system' | 'forceDark' | 'forceLight') =>
  ({ type: SET_DARK_MODE_SETTING, darkModeSetting }) as const;
