import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import { getColorSetting } from '@/app/design/church/colors';
import type { Settings } from '@/app/design/church/settings';
import { Icon } from '@/app/design/icons/Icon';
import { TouchableOpacity } from '@/app/design/lists/touchables';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { DeviceUtil } from '@/platform/device';
import { Text, TextInput } from '@/platform/ui/text';
import type { TextField } from '@/platform/ui/text/types';

export const searchBarHeight = 64;

const isIphone = DeviceUtil.os === 'ios';

interface Props {
  settings: Settings;
  /** What an earlier visit was looking for. */
  initialText?: string;
  /** The bar has arrived: the field may take the focus. */
  inputFocus: boolean;
  onChangeText(text: string): void;
  onCancel(): void;
}

export function SearchBar({ settings, initialText = '', inputFocus, onChangeText, onCancel }: Props) {
  const styles = useThemedStyles(createStyles);
  const { isDarkMode, themeColors } = useTheme();
  const { text, background } = themeColors;
  const [input, setInput] = useState(initialText);
  const field = useRef<TextField>(null);
  useEffect(() => {
    if (!isIphone) return;
    if (inputFocus) field.current?.focus();
    else field.current?.blur();
  }, [inputFocus]);

  const bar = isDarkMode
    ? background.default
    : (getColorSetting(settings, 'ui.color.search.bar') ?? Colors.BLUE);
  const cancel = isDarkMode
    ? text.secondary
    : (getColorSetting(settings, 'ui.color.search.tint') ?? Colors.BLACK);
  return (
    <View accessibilityRole="search" style={[styles.bar, { backgroundColor: bar }]}>
      <View style={styles.field}>
        <Icon name="magnifier" filled size={Fonts.size.normal} style={styles.icon} />
        <TextInput
          ref={field}
          accessibilityLabel="Search"
          autoCorrect={false}
          onChangeText={changed => {
            setInput(changed);
            onChangeText(changed);
          }}
          placeholder="Search"
          placeholderTextColor={text.placeholder}
          returnKeyType="search"
          style={styles.input}
          underlineColorAndroid="transparent"
          value={input}
        />
      </View>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={() => {
          setInput('');
          onCancel();
        }}
        style={styles.cancel}
      >
        <Text style={[styles.cancelText, { color: cancel }]}>Cancel</Text>
      </TouchableOpacity>
    </View>
  );
}

const createStyles = ({ themeColors: { text, background } }: Theme) =>
  StyleSheet.create({
    bar: { height: searchBarHeight, flexDirection: 'row', alignItems: 'center', paddingLeft: 10 },
    field: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: 10,
      backgroundColor: background.card,
      ...(isIphone && { borderRadius: 4 }),
    },
    icon: { color: roleOr(text.secondary, Colors.GREY_DARK_100) },
    input: {
      flex: 1,
      height: 44,
      paddingHorizontal: 10,
      fontSize: Fonts.size.normal,
      color: roleOr(text.primary, Colors.BLACK),
    },
    cancel: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 15 },
    cancelText: { fontSize: Fonts.size.normal },
  });
