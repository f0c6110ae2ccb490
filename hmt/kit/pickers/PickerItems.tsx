// The list of choices in a picker's sheet.
import { useEffect, useEffectEvent, useRef } from 'react';
import { type ScrollViewInstance, useWindowDimensions } from 'react-native';
import {
  PICKER_ITEM_HEIGHT,
  type PickerItem,
  type PickerItemId,
  PickerItemRow,
} from '@/hmt/kit/cells/PickerItemRow';
import { Box } from '@/hmt/kit/primitives/Box';
import { ScreenScrollView } from '@/hmt/kit/primitives/ScreenScrollView';

interface CommonProps<Id extends PickerItemId> {
  items: readonly PickerItem<Id>[];
  allowMultiple?: boolean;
  /** The only selected item can't be deselected. */
  requireSelection?: boolean;
  /** Shows all items, without scrolling. */
  inline?: boolean;
  /** Each time the list gets visible, it scrolls to the selected item. */
  isVisible?: boolean;
  testID?: string;
}

interface SingleChoice<Id extends PickerItemId> {
  value: NoInfer<Id> | null | undefined;
  onChange(id: NoInfer<Id>): void;
}

interface MultipleChoice<Id extends PickerItemId> {
  value: readonly NoInfer<Id>[];
  onChange(ids: NoInfer<Id>[]): void;
}

/** The kind of the value decides whether several items can be chosen. */
export type PickerChoice<Id extends PickerItemId> = SingleChoice<Id> | MultipleChoice<Id>;

const isMultiple = <Id extends PickerItemId>(choice: PickerChoice<Id>): choice is MultipleChoice<Id> =>
  Array.isArray(choice.value);

export function PickerItems<Id extends PickerItemId>({
  items,
  allowMultiple = false,
  requireSelection = false,
  inline = false,
  isVisible = true,
  testID = '',
  ...choice
}: CommonProps<Id> & PickerChoice<Id>) {
  const maxHeight = useWindowDimensions().height * 0.66;
  const canScroll = !inline && items.length * PICKER_ITEM_HEIGHT > maxHeight;
  const selectedIds: readonly unknown[] = isMultiple(choice) ? choice.value : [choice.value];

  const choose = (id: Id) => {
    if (!isMultiple(choice)) return choice.onChange(id);
    const others = choice.value.filter(other => other !== id);
    choice.onChange(others.length < choice.value.length ? others : [...others, id]);
  };

  const list = useRef<ScrollViewInstance>(null);
  const scrollToSelected = useEffectEvent(() => {
    const index = items.findIndex(({ id }) => id === selectedIds[0]);
    list.current?.scrollTo({ y: Math.max(index, 0) * PICKER_ITEM_HEIGHT, animated: false });
  });
  const startsAtSelected = isVisible && canScroll && !isMultiple(choice) && !allowMultiple;
  useEffect(() => {
    if (!startsAtSelected) return;
    // By then the list has its layout.
    const timer = setTimeout(() => scrollToSelected());
    return () => clearTimeout(timer);
  }, [startsAtSelected]);

  return (
    <Box
      accessibilityRole={isMultiple(choice) ? undefined : 'radiogroup'}
      maxHeight={inline ? undefined : maxHeight}
    >
      <ScreenScrollView nestedScrollEnabled ref={list} scrollEnabled={canScroll} testID={`${testID}Items`}>
        {items.map((item, index) => {
          const isSelected = selectedIds.includes(item.id);
          return (
            <PickerItemRow
              key={item.id}
              disabled={requireSelection && isSelected && selectedIds.length === 1}
              isLast={index === items.length - 1}
              isMultiple={isMultiple(choice)}
              isSelected={isSelected}
              item={item}
              onPress={choose}
              testID={`${testID}Items`}
            />
          );
        })}
      </ScreenScrollView>
    </Box>
  );
}
