// The kit's view.
import { Animated, View } from 'react-native';
import { elevationStyleProps } from '@/hmt/kit/style/elevation';
import { viewStyleProps } from '@/hmt/kit/style/families';
import { type StylePropsOf, withStyleProps } from '@/hmt/kit/style/styleProps';

export const boxStyleProps = [...viewStyleProps, elevationStyleProps] as const;
export type BoxStyleProps = StylePropsOf<typeof boxStyleProps>;

export const Box = withStyleProps(View, boxStyleProps);

/** A `Box` whose props may be animated values. */
export const AnimatedView = withStyleProps(Animated.View, boxStyleProps);
