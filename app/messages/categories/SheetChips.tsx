/*
 * Shows the given categories as wrapping chips in a bottom sheet and hands the uuid of a pressed
 * one to the caller. The choice isn't kept here: every category arrives with its own selected
 * flag, so the caller has to pass new categories after a press.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { BottomSheet } from '@/app/design/sheets/BottomSheet';
import type { PushCategory } from '@/app/storage/content/rows';
import { SheetChip } from './SheetChip';

interface Props extends Omit<ComponentProps<typeof BottomSheet>, 'children' | 'height'> {
  categories: (PushCategory & { selected: boolean })[];
  onSelect?(uuid: string): void;
}

/** A sheet in which the user picks push categories. */
export function SheetChips({
  categories,
  color,
  title = 'Choose your categories',
  onSelect,
  ...sheet
}: Props) {
  // The hook follows rotation and resizing. A window 800 high gives a sheet of 320.
  const window = useWindowDimensions();
  return (
    <BottomSheet {...sheet} color={color} height={(window.height * 2) / 5} title={title}>
      <View style={styles.chips}>
        {categories.map(({ uuid, name, selected }) => (
          <SheetChip
            key={uuid}
            label={name}
            selected={selected}
            backgroundColor={color}
            onPress={() => onSelect?.(uuid)}
          />
        ))}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', padding: 20 } });
