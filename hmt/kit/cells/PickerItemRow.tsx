// One row of a picker's list.
import { Color } from '@/hmt/core/host/colors';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { Checkbox } from './Checkbox';
import { Tooltip, type TooltipProps } from './Tooltip';

export const PICKER_ITEM_HEIGHT = 45;

export type PickerItemId = number | string;

export interface PickerItem<Id extends PickerItemId = PickerItemId> {
  /** Compared strictly: the number 3 isn't the text "3". */
  id: Id;
  label: string;
  /** A caption above the items that follow. It can't be chosen. */
  isSectionHeader?: boolean;
  /** Beside the label. */
  tooltip?: Omit<TooltipProps, 'children'>;
}

interface Props<Id extends PickerItemId> {
  item: PickerItem<Id>;
  isSelected: boolean;
  isLast: boolean;
  onPress(id: Id): void;
  disabled?: boolean;
  /** How the selection is marked. */
  checkVariant?: 'checkIcon' | 'checkMark';
  /** Several items can be selected. */
  isMultiple?: boolean;
  testID?: string;
}

export const getTestID = (testID = '', id: PickerItemId) => `${testID}-${id}`;

export function PickerItemRow<Id extends PickerItemId>({
  item: { id, label, isSectionHeader, tooltip },
  isSelected,
  isLast,
  onPress,
  disabled = false,
  checkVariant = 'checkIcon',
  isMultiple = false,
  testID,
}: Props<Id>) {
  // As high as the others, so that a list can scroll to an item by its index.
  if (isSectionHeader) {
    return (
      <Box height={PICKER_ITEM_HEIGHT} paddingLeft paddingTop>
        <KitText accessibilityRole="header" color={Color.secondaryText} type="text85">
          {label}
        </KitText>
      </Box>
    );
  }

  const text = (
    <KitText numberOfLines={1} type="text85">
      {label}
    </KitText>
  );
  const indicator =
    checkVariant === 'checkMark' ? (
      <Checkbox selected={isSelected} />
    ) : (
      isSelected && <IconButton fill={Color.primary} name="Check" />
    );
  const row = {
    alignItems: 'center',
    horizontal: true,
    justifyContent: 'space-between',
    paddingHorizontal: true,
    paddingVertical: 'sm',
  } as const;
  const touchable = {
    accessibilityLabel: label,
    accessibilityRole: isMultiple ? 'checkbox' : 'radio',
    activeType: 'opacity',
    'aria-checked': isSelected,
    disabled,
    onPress: () => onPress(id),
    testID: getTestID(testID, id),
  } as const;
  return (
    <Box height={PICKER_ITEM_HEIGHT}>
      {tooltip ? (
        // The help icon is a button too, and a button can't hold another one.
        <Box flex {...row} pointerEvents="box-none">
          <Touchable fullScreen {...touchable} />
          <Tooltip {...tooltip}>
            <Box pointerEvents="none">{text}</Box>
          </Tooltip>
          <Box pointerEvents="none">{indicator}</Box>
        </Box>
      ) : (
        <Touchable flex {...row} {...touchable}>
          <Box style={shrinking}>{text}</Box>
          {indicator}
        </Touchable>
      )}
      {!isLast && <Divider isHairline isInset />}
    </Box>
  );
}

const shrinking = { flexShrink: 1 };
