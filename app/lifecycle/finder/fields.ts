// Styles shared by the finder's fields.
import type { TextInputProps, TextStyle } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';

/** Names and keywords are no words that the phone could know. */
export const plainText: TextInputProps = {
  autoCapitalize: 'none',
  autoCorrect: false,
  spellCheck: false,
  underlineColorAndroid: 'transparent',
};

export const fieldLabelStyle: TextStyle = {
  ...getFontStyleForWeight(Fonts.weight.bold),
  fontSize: featureFlags.APP_UI_REFRESH() ? Fonts.size.smallest : Fonts.size.tiny,
  color: Colors.GREY_DARK_100,
};
