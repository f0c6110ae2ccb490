// The kit's text. It keeps its size whatever text size the user has chosen.
import { Animated, type TextProps, type TextStyle } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { colorStyleProps, gutterStyleProps } from '@/hmt/kit/style/families';
import { buildStyleProps, type StylePropsOf, withStyleProps } from '@/hmt/kit/style/styleProps';
import { type FontWeight, fontWeights, type TextType, textStyles } from '@/hmt/kit/style/textStyles';
import { Text } from '@/platform/ui/text';

export interface TypographyProps extends Pick<TextStyle, 'fontSize' | 'textDecorationLine'> {
  align?: TextStyle['textAlign'];
  type?: TextType;
  fontWeight?: FontWeight;
}

const textStyleProps = buildStyleProps<TypographyProps>(
  ({ align, textDecorationLine, type, fontSize, fontWeight, ...extraProps }) => ({
    styles: {
      ...(align && { textAlign: align }),
      ...(textDecorationLine && { textDecorationLine }),
      ...(type && textStyles[type]),
      ...(fontSize !== undefined && { fontSize }),
      ...(fontWeight && fontWeights[fontWeight]),
    },
    extraProps,
  }),
);

const kitTextStyleProps = [textStyleProps, gutterStyleProps, colorStyleProps] as const;
export type KitTextProps = TextProps & StylePropsOf<typeof kitTextStyleProps>;

const defaultProps: KitTextProps = { allowFontScaling: false, color: Color.primaryText, type: 'body' };

export const KitText = withStyleProps(Text, kitTextStyleProps, defaultProps);

/** A `KitText` whose props may be animated values. */
export const AnimatedText = withStyleProps(
  Animated.createAnimatedComponent(Text),
  kitTextStyleProps,
  defaultProps,
);
