import type { ReactNode } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { ScreenScrollView } from '@/hmt/kit/primitives/ScreenScrollView';

interface Props {
  /** By their titles. */
  variants: Readonly<Record<string, ReactNode>>;
  /** The component reaches from edge to edge. */
  isWide?: boolean;
}

/** A screen with a component's variants below each other. */
export const Variants = ({ variants, isWide = false }: Props) => (
  <ScreenScrollView padBottom>
    {Object.entries(variants).map(([title, variant]) => (
      <Box key={title} paddingTop="lg">
        <KitText color={Color.secondaryText} marginBottom="sm" marginHorizontal type="text10">
          {title}
        </KitText>
        <Box paddingHorizontal={!isWide}>{variant}</Box>
      </Box>
    ))}
  </ScreenScrollView>
);
