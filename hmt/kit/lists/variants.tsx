// The looks of the lists: what surrounds a row, and what lies between two of them.
import type { ComponentProps, ComponentType } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { Size } from '@/hmt/kit/style/sizes';

/** "flat" has lines between the rows, "elevated" has cards, and "minimal" leaves everything to the cells. */
export type ListVariant = 'flat' | 'elevated' | 'minimal';

type BoxProps = ComponentProps<typeof Box>;

export interface RowPlace {
  isFirst: boolean;
  isLast: boolean;
  horizontal?: boolean;
  /** A section's header has the line above its first row. */
  isInSection?: boolean;
}

const card: BoxProps = {
  backgroundColor: Color.cardBackground,
  border: true,
  elevation: 1,
  marginHorizontal: 'sm',
};

export function getFrameProps(
  variant: ListVariant,
  { isFirst, isLast, horizontal, isInSection }: RowPlace,
): BoxProps | undefined {
  if (variant === 'elevated') return card;
  if (variant === 'minimal' || horizontal) return undefined;
  const hasTopLine = isFirst && !isInSection;
  return {
    backgroundColor: Color.cardBackground,
    borderTop: hasTopLine,
    borderBottom: isLast,
    // FlashList places rows by their average height. If one were higher, hairline gaps would show between the others.
    marginTop: hasTopLine ? -1 : 0,
  };
}

const InsetDivider = () => <Divider isInset underlayColor={Color.cardBackground} />;
const Gap = () => <Box height={Size.sm} />;
const HorizontalGap = () => <Box paddingLeft />;

export function getSeparator(variant: ListVariant, horizontal = false): ComponentType | null {
  if (horizontal) return HorizontalGap;
  return { flat: InsetDivider, elevated: Gap, minimal: null }[variant];
}

/** The room below a section. */
export const SectionSpacer = ({ variant }: { variant: ListVariant }) => (
  <Box height={variant === 'flat' ? Size.md : Size.sm} />
);
