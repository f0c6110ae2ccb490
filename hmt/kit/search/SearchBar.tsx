// The search field of the module's headers. It has the search mode as long as the user is searching, even while the
// keyboard is away.
import { memo, type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { NativeSyntheticEvent, TextInputProps, ViewProps } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { getDisabledOpacity, useTheme } from '@/hmt/core/host/theme';
import {
  type TextInputHandle,
  useImperativeTextInputRef,
  useTextInputRef,
} from '@/hmt/kit/inputs/textInputRef';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { TextButton } from '@/hmt/kit/press/TextButton';
import { AnimatableView } from '@/hmt/kit/primitives/AnimatableView';
import { Box } from '@/hmt/kit/primitives/Box';
import { Fade } from '@/hmt/kit/primitives/Fade';
import { Size } from '@/hmt/kit/style/sizes';
import { convertHexToRgb } from '@/lib/convertHexToRgb';
import { useLayout } from '@/lib/hooks/useLayout';
import { isTabbing } from '@/platform/ui/focus';
import { TextInput } from '@/platform/ui/text';

export interface SearchBarHandle extends TextInputHandle {
  /** Ends the search, as the cancel button does. */
  cancel(): void;
}

type FixedProps = 'keyboardType' | 'keyboardAppearance' | 'placeholderTextColor' | 'style';

export interface SearchBarProps extends Omit<TextInputProps, FixedProps | 'onChangeText'> {
  ref?: Ref<SearchBarHandle>;
  onChangeText: (text: string) => void;
  /** Told when the search mode starts, and when it is cancelled. */
  onFocusStateChange?: (isSearching: boolean) => void;
  onCancel?: () => void;
  /** Leaves the text when the search is cancelled. */
  keepInputOnCancel?: boolean;
  /** Has no cancel button: the search mode ends when the field loses focus. */
  hideCancel?: boolean;
  /** The cancel button's label. */
  focusedLabel?: string;
}

const HEIGHT = 36;

export const SearchBar = memo(function SearchBar({
  ref,
  onChangeText,
  onFocus,
  onFocusStateChange,
  onCancel,
  keepInputOnCancel = false,
  hideCancel = false,
  focusedLabel = 'Cancel',
  editable = true,
  testID,
  ...input
}: SearchBarProps) {
  const { colors, isDarkMode } = useTheme();
  // In light mode the box has a color of the church's, which can be a dark one.
  const [textColor, quietColor] = isDarkMode
    ? [colors.primaryText, colors.secondaryText]
    : [colors.searchBarTint, convertHexToRgb(colors.searchBarTint, 0.8)];
  const [isSearching, setIsSearching] = useState(false);
  const [row, onRowLayout] = useLayout(false);
  const [button, onButtonLayout] = useLayout(false);
  const field = useTextInputRef();
  const fieldRef = useImperativeTextInputRef(field);

  /** The search mode would hide the content from somebody who tabs past the field, so it waits for a text. */
  const isPassing = useRef(false);

  function start() {
    isPassing.current = false;
    onFocusStateChange?.(true);
    setIsSearching(true);
  }

  function cancel() {
    setIsSearching(false);
    onFocusStateChange?.(false);
    onCancel?.();
    if (!keepInputOnCancel) onChangeText('');
    field.current?.blur();
  }
  useImperativeHandle(ref, () => ({ ...field.current!, cancel }));

  // The hidden button lies beyond the end of the row.
  const boxWidth = isSearching && !hideCancel ? row.width - button.width : row.width;
  return (
    <Box alignItems="center" horizontal onLayout={onRowLayout} style={{ overflow: 'hidden' }}>
      <AnimatableView
        alignItems="center"
        backgroundColor={isDarkMode ? Color.cardBackground : Color.searchBar}
        borderRadius={10}
        horizontal
        opacity={getDisabledOpacity(!editable)}
        paddingHorizontal="sm"
        transition={['width', 'opacity']}
        width={row.width ? boxWidth : undefined}
      >
        <IconButton fill={quietColor} name="Search" />
        <TextInput
          accessibilityLabel={input.placeholder ?? 'Search'}
          inputAccessoryViewID="textInputSearchBar"
          returnKeyType="search"
          {...input}
          ref={fieldRef}
          allowFontScaling={false}
          editable={editable}
          keyboardAppearance={isDarkMode ? 'dark' : 'light'}
          keyboardType="ascii-capable"
          onBlur={event => {
            if (hideCancel) setIsSearching(false);
            input.onBlur?.(event);
          }}
          onChangeText={text => {
            if (isPassing.current) start();
            onChangeText(text);
          }}
          onFocus={event => {
            isPassing.current = isTabbing();
            if (!isPassing.current) start();
            onFocus?.(event);
          }}
          placeholderTextColor={quietColor}
          style={{
            flex: 1,
            height: HEIGHT,
            paddingVertical: 0,
            paddingHorizontal: Size.sm,
            fontSize: 17,
            color: textColor,
          }}
          testID={testID}
        />
        <Fade in={isSearching}>
          <Box backgroundColor={Color.secondaryText} center circularDiameter={16} {...keepingFocus}>
            <IconButton
              accessibilityLabel="Clear"
              diameter={12}
              name="Close"
              onPress={() => onChangeText('')}
            />
          </Box>
        </Fade>
      </AnimatableView>
      {!hideCancel && (
        <Fade in={isSearching} onLayout={onButtonLayout}>
          <TextButton
            onPress={cancel}
            paddingRight={0}
            testID={testID && `${testID}Cancel`}
            text={focusedLabel}
            textColor={Color.headerTint}
          />
        </Fade>
      )}
    </Box>
  );
});

/** In a browser, pressing a button takes the focus off the field, which would end the search mode. */
const keepingFocus = {
  onMouseDown: (event: NativeSyntheticEvent<unknown>) => event.preventDefault(),
} as ViewProps;

/** The bar with a header's spacing around it. */
export const HeaderSearchBar = (bar: SearchBarProps) => (
  <Box marginBottom={12} paddingHorizontal>
    <SearchBar {...bar} />
  </Box>
);
