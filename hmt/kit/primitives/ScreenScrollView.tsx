// The scroll view of the module's screens.
import type { Ref } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';
import {
  borderStyleProps,
  colorStyleProps,
  flexStyleProps,
  gutterStyleProps,
  positionStyleProps,
} from '@/hmt/kit/style/families';
import { type StylePropsOf, useStyleProps } from '@/hmt/kit/style/styleProps';

/** The height of the bar with a screen's fixed action button. */
export const FIXED_ACTION_BAR_HEIGHT = 64;

/** Room below the last content. */
export const extraScrollStyle = { paddingBottom: FIXED_ACTION_BAR_HEIGHT };
/** Keeps a list above the fixed action button. */
export const fixedButtonScrollStyle = { marginBottom: FIXED_ACTION_BAR_HEIGHT };

/** Without the position aliases: `horizontal` is the scroll view's own. */
const scrollViewStyleProps = [
  borderStyleProps,
  colorStyleProps,
  flexStyleProps,
  gutterStyleProps,
  positionStyleProps,
] as const;

export interface ScreenScrollViewProps extends ScrollViewProps, StylePropsOf<typeof scrollViewStyleProps> {
  /** Leaves room below the content. */
  padBottom?: boolean;
  hasFixedActionButton?: boolean;
  ref?: Ref<ScrollViewInstance>;
}

export function ScreenScrollView({
  padBottom = false,
  hasFixedActionButton = false,
  contentContainerStyle,
  ...props
}: ScreenScrollViewProps) {
  const { style, ...scrollView } = useStyleProps(props, scrollViewStyleProps);
  return (
    <ScrollView
      {...scrollView}
      contentContainerStyle={[padBottom && extraScrollStyle, contentContainerStyle]}
      style={[hasFixedActionButton && fixedButtonScrollStyle, style]}
    />
  );
}
