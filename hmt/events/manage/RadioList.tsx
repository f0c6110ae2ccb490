import { Color } from '@/hmt/core/host/colors';
import { getDisabledOpacity } from '@/hmt/core/host/theme';
import { Tooltip, type TooltipProps } from '@/hmt/kit/cells/Tooltip';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { AnimatableView } from '@/hmt/kit/primitives/AnimatableView';
import { Box } from '@/hmt/kit/primitives/Box';
import { Fade } from '@/hmt/kit/primitives/Fade';
import { KitText } from '@/hmt/kit/primitives/KitText';

export interface RadioOption<Id extends string = string> {
  id: Id;
  label: string;
  disabled?: boolean;
  /** Beside the label. */
  tooltip?: Omit<TooltipProps, 'children'>;
}

interface Props<Id extends string> {
  value: Id | null;
  options: readonly RadioOption<Id>[];
  onChange(id: Id): void;
}

export const RadioList = <Id extends string>({ value, options, onChange }: Props<Id>) => (
  <Box accessibilityRole="radiogroup">
    {options.map(option => (
      <RadioListItem {...option} isSelected={option.id === value} key={option.id} onPress={onChange} />
    ))}
  </Box>
);

interface ItemProps<Id extends string> extends RadioOption<Id> {
  isSelected: boolean;
  onPress(id: Id): void;
}

export function RadioListItem<Id extends string>({
  id,
  label,
  isSelected,
  onPress,
  disabled = false,
  tooltip,
}: ItemProps<Id>) {
  const item = (
    <Touchable
      accessibilityLabel={label}
      accessibilityRole="radio"
      activeType="opacity"
      alignItems="center"
      aria-checked={isSelected}
      disabled={disabled}
      horizontal
      minHeight={44}
      onPress={() => onPress(id)}
      opacity={getDisabledOpacity(disabled)}
    >
      <AnimatableView
        borderColor={isSelected ? Color.primary : Color.secondaryText}
        borderWidth={2}
        center
        circularDiameter={20}
        marginRight="sm"
        transition={ringColors}
      >
        <Fade backgroundColor={Color.primary} circularDiameter={10} in={isSelected} />
      </AnimatableView>
      <Box style={shrinking}>
        <KitText type="text85">{label}</KitText>
      </Box>
    </Touchable>
  );
  // The help icon is a button of its own, beside the item.
  return tooltip ? <Tooltip {...tooltip}>{item}</Tooltip> : item;
}

const ringColors = ['borderColor'] as const;
const shrinking = { flexShrink: 1 };
