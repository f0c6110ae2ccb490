// The action sheet on Android, which has no native one.
import { Modal, Pressable, ScrollView, StyleSheet, useColorScheme, View } from 'react-native';
import { showOverlay } from '@/platform/ui/overlay';
import { useSafeArea } from '@/platform/ui/safeArea';
import { Text } from '@/platform/ui/text';
import { RippleTouchable } from '@/platform/ui/touch';
import type { ActionSheet, ActionSheetOptions } from './types';

const palettes = {
  light: { background: '#FFFFFF', title: '#49454F', option: '#1C1B1F', destructive: '#B3261E' },
  dark: { background: '#2B2A2E', title: '#CAC4D0', option: '#F2F0F4', destructive: '#F2B8B5' },
};

export const showAndroidActionSheet: ActionSheet = (options, onChoose) => {
  const hide = showOverlay(
    <AndroidActionSheet
      {...options}
      onChoose={index => {
        hide();
        onChoose(index);
      }}
    />,
  );
};

function AndroidActionSheet({
  title,
  options,
  destructiveButtonIndex,
  cancelButtonIndex,
  tintColor,
  onChoose,
}: ActionSheetOptions & { onChoose(index?: number): void }) {
  const palette = palettes[useColorScheme() === 'dark' ? 'dark' : 'light'];
  const { bottom } = useSafeArea();
  const colorOf = (index: number) =>
    [destructiveButtonIndex].flat().includes(index) ? palette.destructive : (tintColor ?? palette.option);
  const cancel = () => onChoose(cancelButtonIndex);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={cancel}
    >
      <View style={styles.backdrop}>
        <Pressable accessible={false} onPress={cancel} style={StyleSheet.absoluteFill} />
        <View style={[styles.sheet, { backgroundColor: palette.background, paddingBottom: bottom + 8 }]}>
          {title ? (
            <Text accessibilityRole="header" style={[styles.title, { color: palette.title }]}>
              {title}
            </Text>
          ) : (
            <View style={styles.noTitle} />
          )}
          <ScrollView>
            {options.map((text, index) => (
              <RippleTouchable
                key={text}
                accessibilityRole="button"
                onPress={() => onChoose(index)}
                style={styles.option}
              >
                <Text style={[styles.label, { color: colorOf(index) }]}>{text}</Text>
              </RippleTouchable>
            ))}
          </ScrollView>
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.45)' },
  sheet: { maxHeight: '80%', borderTopLeftRadius: 28, borderTopRightRadius: 28 },
  title: { padding: 24, paddingBottom: 8, fontSize: 14, fontWeight: '500' },
  noTitle: { height: 12 },
  option: { minHeight: 56, justifyContent: 'center', paddingHorizontal: 24 },
  label: { fontSize: 16 },
});
