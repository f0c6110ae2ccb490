// Church search, overlaid on the keyword card, which shows through until the user types.
import { useEffect, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { plainText } from '@/app/lifecycle/finder/fields';
import { ResetTextButton } from '@/app/lifecycle/finder/keyword/ResetTextButton';
import { Text, TextInput } from '@/platform/ui/text';
import type { TextField } from '@/platform/ui/text/types';
import { TouchableOpacity } from '@/platform/ui/touch';
import { TenantSearchList, type TenantSearchListProps } from './TenantSearchList';

export interface TenantSearchProps extends TenantSearchListProps {
  searchQuery: string;
  showSearchLoadingSpinner: boolean;
  searchTenant(text: string): void;
  clearSearchQuery(): void;
}

export function TenantSearch({
  searchQuery,
  showSearchLoadingSpinner,
  searchTenant,
  clearSearchQuery,
  ...list
}: TenantSearchProps) {
  const field = useRef<TextField>(null);
  useEffect(() => field.current?.focus(), []);
  const clear = () => {
    clearSearchQuery();
    field.current?.focus();
  };
  return (
    <View style={styles.panel}>
      <View style={styles.bar}>
        <TextInput
          {...plainText}
          ref={field}
          accessibilityLabel="Church name"
          maxFontSizeMultiplier={1.3}
          placeholder="Enter church name"
          placeholderTextColor={Colors.BLUE}
          returnKeyType="search"
          value={searchQuery}
          onChangeText={searchTenant}
          style={styles.field}
        />
        {showSearchLoadingSpinner && (
          <ActivityIndicator size="small" color={Colors.BLUE} accessibilityLabel="Searching" />
        )}
        <ResetTextButton value={searchQuery} onPress={clear} />
        <TouchableOpacity accessibilityRole="button" onPress={list.onDismiss} style={styles.cancel}>
          <Text maxFontSizeMultiplier={1.3} style={styles.cancelText}>
            Cancel
          </Text>
        </TouchableOpacity>
      </View>
      <View style={styles.divider} />
      <TenantSearchList {...list} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, borderRadius: 5, overflow: 'hidden', backgroundColor: Colors.WHITE_ALPHA_80 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    paddingLeft: 20,
    borderRadius: 5,
    backgroundColor: Colors.BLUE_LIGHT_300,
  },
  field: {
    ...getFontStyleForWeight(Fonts.weight.bold),
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    paddingHorizontal: 0,
    fontSize: Fonts.size.normal,
    color: Colors.GREY_DARK_300,
  },
  cancel: { minHeight: 44, justifyContent: 'center', paddingLeft: 8, paddingRight: 15 },
  cancelText: {
    ...getFontStyleForWeight(Fonts.weight.medium),
    fontSize: Fonts.size.normal,
    color: Colors.BLUE,
  },
  divider: { height: 1, backgroundColor: Colors.BLUE },
});
