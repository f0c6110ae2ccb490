import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { fieldLabelStyle, plainText } from '@/app/lifecycle/finder/fields';
import { Text, TextInput } from '@/platform/ui/text';
import type { TextField } from '@/platform/ui/text/types';
import { ResetTextButton } from './ResetTextButton';

interface Props {
  /** Gets the field when there is one. */
  setReference?: Ref<TextField>;
  value: string;
  onChangeText(text: string): void;
  onSubmit(): void;
  showKeywordError: boolean;
  onKeywordClear(): void;
}

export const KeywordInput = ({
  setReference,
  value,
  onChangeText,
  onSubmit,
  showKeywordError,
  onKeywordClear,
}: Props) => (
  <View style={styles.block}>
    <Text style={fieldLabelStyle}>CHURCH KEYWORD</Text>
    <View style={[styles.row, showKeywordError && styles.wrong]}>
      <TextInput
        {...plainText}
        ref={setReference}
        accessibilityLabel="Church keyword"
        maxFontSizeMultiplier={1.3}
        placeholder="Enter church keyword"
        placeholderTextColor={Colors.BLUE}
        returnKeyType="go"
        value={value}
        onChangeText={onChangeText}
        onSubmitEditing={onSubmit}
        style={styles.field}
      />
      <ResetTextButton value={value} onPress={onKeywordClear} style={styles.clear} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  block: { marginHorizontal: 20 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: Colors.GREY_LIGHT_100,
  },
  wrong: { borderBottomColor: Colors.RED_DARK_300 },
  field: {
    ...getFontStyleForWeight(Fonts.weight.bold),
    flex: 1,
    minWidth: 0,
    minHeight: 46,
    paddingTop: 10,
    paddingBottom: 14,
    paddingHorizontal: 0,
    fontSize: Fonts.size.normal,
    lineHeight: 22,
    color: Colors.GREY_DARK_300,
  },
  clear: { marginBottom: 4 },
});
