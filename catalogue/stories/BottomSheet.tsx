/*
 * Shows the bottom sheet in fixed variants and in one that opens and closes. The variants leave
 * out the title, the done handler or the color and hold isOpen at true, so their onDone does not
 * close the sheet. The component at the end keeps the open flag in its own state and passes it
 * down.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { BottomSheet } from '@/app/design/sheets/BottomSheet';
import { ThemeConsumer, useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { action } from '@/catalogue/engine/action';
import { fakeData } from '@/catalogue/mock-graphql/fakeData';
import { Text } from '@/platform/ui/text';

const { BLUE, RED } = Colors;
const onDone = action('press onDone');
const paragraphs = fakeData.paragraphs(10).join('\n\n');

/**
 * Takes its color from the theme through the consumer's render function, so the filler text
 * follows the theme.
 */
const LongText = () => (
  <ThemeConsumer>
    {({ themeColors: { text } }) => <Text style={[styles.text, { color: text.primary }]}>{paragraphs}</Text>}
  </ThemeConsumer>
);

export const sheetStories = {
  Text: () => (
    <BottomSheet isOpen color={BLUE} title="Title" onDone={onDone}>
      <LongText />
    </BottomSheet>
  ),
  'No Title': () => (
    <BottomSheet isOpen color={BLUE} onDone={onDone}>
      <LongText />
    </BottomSheet>
  ),
  'No Done': () => (
    <BottomSheet isOpen color={BLUE} title="Title">
      <LongText />
    </BottomSheet>
  ),
  'No Header': () => (
    <BottomSheet isOpen>
      <LongText />
    </BottomSheet>
  ),
  Color: () => (
    <BottomSheet isOpen color={RED} onDone={onDone}>
      <LongText />
    </BottomSheet>
  ),
};

/** To open and close a sheet as fast as one can press. */
export function SheetWithButton() {
  // One flag with two writers: onDone sets it to false, while the button flips the value of the
  // current render. The button's label is derived from it too, so it starts as 'Open'.
  const [isOpen, setOpen] = useState(false);
  const { primary } = useTheme().themeColors;
  return (
    <View style={styles.page}>
      <BottomSheet isOpen={isOpen} color={primary.default} title="Title" onDone={() => setOpen(false)}>
        <LongText />
      </BottomSheet>
      {/* Over the backdrop, to be in reach while the sheet moves. */}
      <ActionButton label={isOpen ? 'Close' : 'Open'} onPress={() => setOpen(!isOpen)} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, text: { padding: 20 } });
