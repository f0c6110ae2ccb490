// Lays its children out in a column or a row, with equal spacing between them.
import { Children, type ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { useTheme } from '@/hmt/core/host/theme';
import { type Gutter, mapGutterSize } from '@/hmt/kit/style/sizes';
import { Box } from './Box';

interface StackProps {
  spacing?: Gutter;
  /** The same spacing also before the first child. */
  includeStartSpacing?: boolean;
  /** The `flex` of each child; with 0 they keep their own size. */
  itemFlex?: number;
  children?: ReactNode;
}

interface DirectedProps extends StackProps {
  horizontal?: boolean;
  /** How the children lie across the stack. */
  align?: ViewStyle['alignItems'];
}

export function Stack({
  horizontal = false,
  spacing = 'md',
  includeStartSpacing = false,
  itemFlex = 0,
  align,
  children,
}: DirectedProps) {
  const gap = mapGutterSize(spacing, useTheme());
  const start = includeStartSpacing ? gap : 0;
  return (
    <Box
      alignItems={align}
      horizontal={horizontal}
      paddingLeft={horizontal ? start : 0}
      paddingTop={horizontal ? 0 : start}
      style={{ gap }}
    >
      {itemFlex
        ? Children.map(children, child => child != null && <Box flex={itemFlex}>{child}</Box>)
        : children}
    </Box>
  );
}

export const VerticalStack = (props: StackProps) => <Stack {...props} />;

/** Its children share the width. */
export const HorizontalStack = ({ vAlign, ...props }: StackProps & { vAlign?: ViewStyle['alignItems'] }) => (
  <Stack itemFlex={1} {...props} align={vAlign} horizontal />
);
