import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { DeviceUtil } from '@/platform/device';
import { ListCell } from '@/platform/ui/focus';
import { type Option, PickerOption } from './PickerOption';
import { TouchableOpacity } from './touchables';

export interface PickerProps {
  options: Option[];
  /** A value. It changes when the caller says so, not by a press. */
  selectedOption?: string;
  onSelect: (value: string) => void;
  color?: string;
}

type ListProps = Pick<FlashListProps<Option>, 'contentContainerStyle' | 'scrollEnabled'>;

/** A list of values to pick one from. It fills its parent and scrolls by itself, however long it is. */
export function PickerSelect({ options, selectedOption, onSelect, color, ...list }: PickerProps & ListProps) {
  const styles = useThemedStyles(createStyles);
  return (
    <View role="radiogroup" style={styles.list}>
      <FlashList
        CellRendererComponent={ListCell}
        {...list}
        data={options}
        extraData={selectedOption}
        ItemSeparatorComponent={Separator}
        keyExtractor={option => option.value}
        renderItem={({ item: { value, label, extraLabel } }) => (
          <TouchableOpacity
            accessibilityRole="radio"
            aria-checked={value === selectedOption}
            onPress={() => onSelect(value)}
          >
            <PickerOption
              label={label}
              extraLabel={extraLabel}
              selected={value === selectedOption}
              color={color}
            />
          </TouchableOpacity>
        )}
      />
    </View>
  );
}

const Separator = () => <View style={useThemedStyles(createStyles).separator} />;

const createStyles = ({ themeColors: { background } }: Theme) =>
  StyleSheet.create({
    list: { flex: 1, backgroundColor: background.card },
    separator: {
      marginHorizontal: 20,
      borderBottomWidth: DeviceUtil.os === 'ios' ? 0.5 : 1,
      borderBottomColor: background.separator,
    },
  });
