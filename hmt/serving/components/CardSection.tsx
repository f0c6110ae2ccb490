import type { ComponentProps, ReactNode } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import type { ColorValue } from '@/hmt/kit/style/families';
import type { Gutter } from '@/hmt/kit/style/sizes';

interface Props extends ComponentProps<typeof Box> {
  title?: string;
  titleColor?: ColorValue;
  /** At the end of the title's line. */
  rightContent?: ReactNode;
  marginTop?: Gutter;
}

/** A card across the screen, below its title. Further props are the card's. */
export const CardSection = ({
  title,
  titleColor,
  rightContent,
  marginTop = true,
  testID,
  ...card
}: Props) => (
  <Box marginTop={marginTop} testID={testID}>
    {(title || rightContent) && (
      <Box alignItems="center" horizontal justifyContent="space-between" paddingBottom="sm" paddingHorizontal>
        <KitText accessibilityRole="header" color={titleColor} type="alt2">
          {title}
        </KitText>
        {rightContent}
      </Box>
    )}
    <Box backgroundColor={Color.cardBackground} borderVertical {...card} />
  </Box>
);
