import { useMemo } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { useTheme } from '@/hmt/core/host/theme';
import type { ColorValue } from '@/hmt/kit/style/families';
import { convertHexToRgb } from '@/lib/convertHexToRgb';

export type ButtonColor = 'primary' | 'secondary' | 'green' | 'yellow' | 'red' | 'grey' | 'greyLight';

export interface ButtonColors {
  text: ColorValue;
  background: ColorValue;
  border: ColorValue;
}

const BORDER_OPACITY = 0.16;

/** The colors of a button by its color name. One that looks disabled has the same colors under every name. */
export function useButtonColors(color: ButtonColor, looksDisabled: boolean): ButtonColors {
  const { greenDark300, yellowDark300, redDark300 } = useTheme().colors;
  return useMemo(() => {
    if (looksDisabled) {
      return {
        text: Color.buttonDisabledText,
        background: Color.buttonDisabledBackground,
        border: Color.greyLight300,
      };
    }
    const onCard = (text: Color) => ({ text, background: Color.cardBackground, border: Color.greyLight300 });
    const tinted = (text: Color, background: Color, value: string) => ({
      text,
      background,
      border: convertHexToRgb(value, BORDER_OPACITY),
    });
    switch (color) {
      case 'secondary':
        return onCard(Color.primary);
      case 'grey':
        return onCard(Color.primaryText);
      case 'greyLight':
        return onCard(Color.secondaryText);
      case 'green':
        return tinted(Color.greenDark300, Color.greenLight300, greenDark300);
      case 'yellow':
        return tinted(Color.yellowDark300, Color.yellowLight300, yellowDark300);
      case 'red':
        return tinted(Color.redDark300, Color.redLight300, redDark300);
      default:
        return { text: Color.white, background: Color.primaryBackground, border: Color.primaryBackground };
    }
  }, [color, looksDisabled, greenDark300, yellowDark300, redDark300]);
}
