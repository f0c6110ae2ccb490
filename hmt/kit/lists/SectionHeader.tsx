import { type ComponentProps, memo } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { useIsDarkMode } from '@/hmt/core/host/theme';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import type { Section } from './sections';
import type { ListVariant } from './variants';

const SECTION_HEADER_HEIGHT = 44;

interface Props
  extends Omit<ComponentProps<typeof Box>, 'children'>,
    Partial<Pick<Section, 'title' | 'rightText' | 'rightTextColor' | 'rightTextOnPress'>> {
  /** Whether the keyboard reaches the button at the right. */
  hasFocusableButton?: boolean;
}

/** Renders nothing without a title. */
export const SectionHeader = memo(function SectionHeader({
  title,
  rightText,
  rightTextColor,
  rightTextOnPress,
  hasFocusableButton = true,
  ...box
}: Props) {
  if (!title) return null;
  return (
    <Box
      alignItems="center"
      height={SECTION_HEADER_HEIGHT}
      horizontal
      justifyContent="space-between"
      paddingHorizontal
      {...box}
    >
      <KitText accessibilityRole="header" type="alt2">
        {title}
      </KitText>
      {rightText && (
        <Touchable
          activeType="opacity"
          focusable={hasFocusableButton}
          onPress={rightTextOnPress}
          testID={rightText}
        >
          <KitText color={rightTextColor} type="alt2">
            {rightText}
          </KitText>
        </Touchable>
      )}
    </Box>
  );
});

interface DefaultProps {
  section: Omit<Section, 'data' | 'renderItem'>;
  variant: ListVariant;
  /** It lies over the rows of its section. */
  isActive: boolean;
  /** Whether the list's headers stick to the top. */
  isSticky: boolean;
}

/** A section's header in a section list. */
export function DefaultSectionHeader({ section, variant, isActive, isSticky }: DefaultProps) {
  const isDarkMode = useIsDarkMode();
  const hasBackground = isActive || variant === 'flat';
  const solid = isDarkMode ? Color.background : Color.cardBackground;
  return (
    <SectionHeader
      backgroundColor={isDarkMode && !isSticky ? Color.cardBackground : hasBackground ? solid : undefined}
      borderTop={variant === 'flat'}
      elevation={isActive ? 2 : 0}
      hasFocusableButton={!isActive}
      rightText={section.rightText}
      rightTextColor={section.rightTextColor}
      rightTextOnPress={section.rightTextOnPress}
      title={section.title}
    />
  );
}
