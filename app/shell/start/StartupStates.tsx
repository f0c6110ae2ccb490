// What the start shows when the app is open in another tab, or can't be loaded.
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useColorScheme } from '@/platform/appearance';
import { launchScreen } from '@/platform/launchScreen';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

/** The theme loads with the code that these states wait for. */
const colors = {
  light: { page: '#ffffff', text: '#14202b', accent: '#1164b0', onAccent: '#ffffff' },
  dark: { page: '#0b0c0e', text: '#f0f4f7', accent: '#8cc0f0', onAccent: '#08223a' },
};

const useColors = () => colors[useColorScheme()];

function FullScreen({ children }: { children: ReactNode }) {
  useEffect(launchScreen.hide, []);
  return <View style={[styles.screen, { backgroundColor: useColors().page }]}>{children}</View>;
}

function Sentence({ text }: { text: string }) {
  return (
    <Text role="alert" style={[styles.sentence, { color: useColors().text }]}>
      {text}
    </Text>
  );
}

/** Browser only: two tabs would write over each other's data. */
export function OpenElsewhere() {
  return (
    <FullScreen>
      <Sentence text="The app is open in another tab." />
    </FullScreen>
  );
}

export function NotLoaded({ onTryAgain }: { onTryAgain: () => void }) {
  const { accent, onAccent } = useColors();
  return (
    <FullScreen>
      <Sentence text="The app couldn't be loaded." />
      <TouchableOpacity
        accessibilityRole="button"
        onPress={onTryAgain}
        style={[styles.button, { backgroundColor: accent }]}
      >
        <Text style={[styles.buttonText, { color: onAccent }]}>Try again</Text>
      </TouchableOpacity>
    </FullScreen>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 20 },
  sentence: { fontSize: 18, textAlign: 'center' },
  button: {
    minHeight: 44,
    minWidth: 44,
    paddingVertical: 10,
    paddingHorizontal: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttonText: { fontSize: 16, fontWeight: '600' },
});
