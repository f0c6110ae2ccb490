// The items of the need in the form.
import { type Ref, useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { Button } from '@/hmt/kit/buttons/Button';
import { useScrollViewContext } from '@/hmt/kit/forms/FormScrollView';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { delay } from '@/lib/async/delay';
import { useFieldArray } from '@/lib/forms/hooks';
import { NeedItemField } from './NeedItemField';
import { getEmptyNeedItem, ManageNeedField, type NeedFormItem } from './needForm';

export function NeedItemsField() {
  const { items, append, remove } = useFieldArray<NeedFormItem>(ManageNeedField.items);
  const { scrollIntoView } = useScrollViewContext();
  const end = useRef<ViewInstance>(null);
  const [isRemoving, setIsRemoving] = useState(false);
  return (
    <Box style={{ gap: 16 }}>
      <KitText accessibilityRole="header" color={Color.secondaryText} paddingHorizontal type="alt2">
        REQUESTED ITEMS
      </KitText>
      {items.map(({ key }, index) => (
        <NeedItemField
          key={key}
          index={index}
          // One item is always left.
          isRemovable={items.length > 1 && !isRemoving}
          onRemove={() => {
            setIsRemoving(false);
            void remove(index);
          }}
          onRemoving={() => setIsRemoving(true)}
        />
      ))}
      <AddNeedItemButton
        onAdd={() => void append(getEmptyNeedItem())}
        onItemAdded={() => scrollIntoView(end.current)}
        ref={end}
      />
    </Box>
  );
}

interface AddButtonProps {
  onAdd(): void;
  /** Called when the new item is on the screen. */
  onItemAdded(): void;
  ref: Ref<ViewInstance>;
}

function AddNeedItemButton({ onAdd, onItemAdded, ref }: AddButtonProps) {
  const add = async () => {
    onAdd();
    await delay(0);
    onItemAdded();
  };
  return (
    <Box
      alignItems="flex-start"
      backgroundColor={Color.cardBackground}
      borderVertical
      collapsable={false}
      padding
      ref={ref}
    >
      <Button icon="Add" onPress={() => void add()} size="sm" text="add another item" />
    </Box>
  );
}
