// The colors that a header gives to the buttons inside it.
import { createContext, useContext } from 'react';
import { Color } from '@/hmt/core/host/colors';
import type { IconFill } from '@/hmt/kit/primitives/KitIcon';

export interface HeaderColors {
  textColor: Color;
  iconColor: Color | IconFill;
  buttonColor: Color;
  backgroundColor: Color;
}

/** Outside a header. */
export const defaultHeaderColors: HeaderColors = {
  textColor: Color.primaryText,
  iconColor: Color.primary,
  buttonColor: Color.primary,
  backgroundColor: Color.white,
};

const HeaderColorsContext = createContext(defaultHeaderColors);

export const HeaderColorsProvider = HeaderColorsContext.Provider;

export const useHeaderColors = (): HeaderColors => useContext(HeaderColorsContext);
