import { Fragment } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { type ButtonColor, useButtonColors } from '@/hmt/kit/buttons/buttonColors';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';

export interface Segment<Value> {
  /** Each segment of a control has another one. */
  text: string;
  value: Value;
  /** While it is selected. */
  color: ButtonColor;
}

interface Props<Value> {
  segments: readonly Segment<Value>[];
  selectedValue?: Value | null;
  /** Not called for the selected segment. */
  onPress(value: Value): void;
}

export const SegmentedControl = <Value,>({ segments, selectedValue, onPress }: Props<Value>) => (
  <Box
    accessibilityRole="radiogroup"
    backgroundColor={Color.cardBackground}
    border
    horizontal
    style={clipped}
  >
    {segments.map((segment, index) => (
      <Fragment key={segment.text}>
        {index > 0 && <Divider isHairline isVertical />}
        <SegmentButton isSelected={segment.value === selectedValue} onPress={onPress} segment={segment} />
      </Fragment>
    ))}
  </Box>
);

interface ButtonProps<Value> {
  segment: Segment<Value>;
  isSelected: boolean;
  onPress(value: Value): void;
}

function SegmentButton<Value>({ segment: { text, value, color }, isSelected, onPress }: ButtonProps<Value>) {
  const colors = useButtonColors(color, false);
  return (
    <Touchable
      accessibilityLabel={text}
      accessibilityRole="radio"
      activeOpacity={isSelected ? 1 : undefined}
      activeType="opacity"
      aria-checked={isSelected}
      backgroundColor={isSelected ? colors.background : undefined}
      center
      flex
      height={32}
      onPress={() => !isSelected && onPress(value)}
    >
      <KitText align="center" color={isSelected ? colors.text : Color.secondaryText} type="text10">
        {text.toUpperCase()}
      </KitText>
    </Touchable>
  );
}

const clipped = { overflow: 'hidden' } as const;
