// The text box of a note.
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PropertyRow } from '@/app/content/item/properties/PropertyRow';
import type { PropertyProps } from '@/app/content/item/properties/propertyProps';
import { getAccessibilityAttributes } from '@/app/design/basics/accessibility';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { getCustomFontStyle } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import { Shadows } from '@/app/design/tokens/shadows';
import { DeviceUtil } from '@/platform/device';
import { Text, TextInput } from '@/platform/ui/text';
import type { TextField } from '@/platform/ui/text/types';
import { TouchableOpacity } from '@/platform/ui/touch';
import type { NoteControls } from './NoteController';

interface Props extends PropertyProps, NoteControls {
  textHint?: string;
}

export function NoteInput({ text, status, changeNote, saveNote, reloadNote, textHint, ...row }: Props) {
  const styles = useThemedStyles(createStyles);
  const { placeholder } = useTheme().themeColors.text;
  const input = useRef<TextField>(null);
  const [isFocused, setFocused] = useState(false);
  const hasSaveButton = isFocused || status === 'unsaved';

  function finish() {
    saveNote();
    input.current?.blur();
  }

  function onBlur() {
    setFocused(false);
    saveNote();
  }

  return (
    <PropertyRow {...row} hideHeader containerStyle={styles.row}>
      <View style={styles.box}>
        {status === 'unreadable' ? (
          <>
            <Text accessibilityRole="alert" style={styles.unreadable}>
              Your notes can't be read.
            </Text>
            <BarButton label="Try again" onPress={reloadNote} />
          </>
        ) : (
          <>
            <TextInput
              ref={input}
              accessibilityLabel="Notes"
              testID="UserNoteTextInput"
              value={text}
              editable={status !== 'reading'}
              placeholder={textHint}
              placeholderTextColor={placeholder}
              multiline
              scrollEnabled={false}
              onChangeText={changeNote}
              onFocus={() => setFocused(true)}
              onBlur={onBlur}
              style={[styles.input, hasSaveButton && styles.aboveButton, getCustomFontStyle(row.settings)]}
            />
            {/* Tab skips the button while it depends on the box's focus; leaving the box saves anyway. */}
            {hasSaveButton && (
              <View style={styles.saveButton}>
                <BarButton label="Save" onPress={finish} focusable={status === 'unsaved'} />
              </View>
            )}
          </>
        )}
      </View>
      {status === 'unsaved' && (
        <Text accessibilityRole="alert" style={styles.unsaved}>
          Your notes couldn't be saved.
        </Text>
      )}
    </PropertyRow>
  );
}

function BarButton({ label, ...touchable }: { label: string; onPress(): void; focusable?: boolean }) {
  const styles = useThemedStyles(createStyles);
  return (
    <TouchableOpacity {...touchable} {...getAccessibilityAttributes(label, 'button')} style={styles.bar}>
      <Text style={styles.barText}>{label.toUpperCase()}</Text>
    </TouchableOpacity>
  );
}

const createStyles = ({ themeColors: { text, background } }: Theme) =>
  StyleSheet.create({
    row: { backgroundColor: background.default },
    box: {
      backgroundColor: background.card,
      ...(DeviceUtil.os === 'ios' ? Shadows.shadow1 : { borderWidth: 1, borderColor: background.separator }),
    },
    input: {
      minHeight: 100,
      padding: 10,
      textAlignVertical: 'top',
      fontSize: Fonts.size.normal,
      color: text.primary,
    },
    // Phones keep only the input itself above the keyboard, so the button lies on its lower end.
    aboveButton: { minHeight: 100 + Metrics.buttonSize, paddingBottom: 10 + Metrics.buttonSize },
    saveButton: { position: 'absolute', right: 0, bottom: 0, left: 0 },
    bar: {
      minHeight: Metrics.buttonSize,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: background.separator,
      backgroundColor: background.cardElevated,
    },
    barText: { fontSize: Fonts.size.smallest, fontWeight: Fonts.weight.bold, color: text.secondary },
    unreadable: { padding: 20, textAlign: 'center', fontSize: Fonts.size.normal, color: text.primary },
    unsaved: { marginTop: 6, fontSize: Fonts.size.small, color: text.error },
  });
