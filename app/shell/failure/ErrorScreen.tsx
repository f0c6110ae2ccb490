// Replaces the whole app after a fatal error. Uses neither the store nor the theme, since either may have
// failed.
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CircleMask } from '@/app/design/basics/CircleMask';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { IconType } from '@/app/design/icons/iconType';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { setStatusBar } from '@/platform/appearance';
import { launchScreen } from '@/platform/launchScreen';
import { Text } from '@/platform/ui/text';

export interface FailureFacts {
  deviceUuid?: string | null;
  bundleVersion?: string | null;
  /** The part of the app in which the error arose. */
  module?: string | null;
  /** What that part wants support to know, by label. */
  errorUIValues?: Record<string, unknown> | null;
}

interface Props extends FailureFacts {
  restartApp?: () => void;
}

export function ErrorScreen({ restartApp, deviceUuid, bundleVersion, module, errorUIValues }: Props) {
  useEffect(() => {
    launchScreen.hide();
    setStatusBar({ color: Colors.WHITE, style: 'dark' });
  }, []);
  const facts = [
    ['Device ID', deviceUuid],
    ['Bundle version', bundleVersion],
    ['Module name', module],
  ].filter(([, value]) => value);
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content} role="alert">
      <CircleMask icon="AlertTriangle" iconType={IconType.SVG} iconColor={Colors.GREY_LIGHT_100} size={40} />
      <Text style={styles.header}>Sorry, something went wrong.</Text>
      <Text style={styles.message}>Please restart the app.</Text>
      <ActionButton label="RESTART" onPress={restartApp} backgroundColor={Colors.GREY_DARK_200} />
      <View style={styles.facts}>
        {[...facts, ...Object.entries(errorUIValues ?? {})].map(([label, value]) => (
          <Text key={String(label)} style={styles.fact}>
            {`${label}: ${value}`}
          </Text>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
    paddingVertical: 64,
  },
  header: {
    ...getFontStyleForWeight(Fonts.weight.semibold),
    marginTop: 24,
    fontSize: Fonts.size.larger,
    textAlign: 'center',
    color: Colors.GREY_DARK_300,
  },
  message: {
    ...getFontStyleForWeight(Fonts.weight.light),
    marginTop: 8,
    fontSize: Fonts.size.large,
    textAlign: 'center',
    color: Colors.GREY_DARK_300,
  },
  facts: { marginTop: 32, gap: 4 },
  fact: { fontSize: Fonts.size.smallest, textAlign: 'center', color: Colors.GREY_DARK_100 },
});
