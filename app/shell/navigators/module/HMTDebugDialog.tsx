// Shows developers what the church-management module gets from the app, and lets them try its functions.
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { PopupOverlay } from '@/app/design/popups/PopupOverlay';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import type { HostProps } from '@/hmt';
import { alert } from '@/platform/alert';
import { Text } from '@/platform/ui/text';

export function HMTDebugDialog(host: HostProps) {
  const styles = useThemedStyles(createStyles);
  const { width, height } = useWindowDimensions();
  const [isOpen, setIsOpen] = useState(true);
  const close = () => setIsOpen(false);

  /** Never shows the token itself. */
  const getAuthToken = async () => {
    try {
      alert('Auth Token', (await host.getAuthToken()) ? 'A token came back.' : 'No token came back.');
    } catch (error) {
      alert('Error', error instanceof Error ? error.message : String(error));
    }
  };
  const navigateToSignIn = () => {
    close();
    host.navigateToSignIn();
  };

  const title = 'HMT Module Provider';
  const facts = { theme: host.theme, organization: host.organization, isSignedIn: host.isSignedIn };
  return (
    <PopupOverlay label={title} onRequestClose={close} visible={isOpen}>
      <View style={[styles.panel, { width: width * 0.8, height: height * 0.8 }]}>
        <Text aria-level={2} role="heading" style={styles.title}>
          {title}
        </Text>
        <ScrollView contentContainerStyle={styles.content}>
          {Object.entries(facts).map(([name, fact]) => (
            <View key={name}>
              <Text style={styles.name}>{name}</Text>
              <Text style={styles.fact}>{JSON.stringify(fact, null, 2)}</Text>
            </View>
          ))}
          <ActionButton
            label="Send Analytics Event"
            onPress={() => host.sendAnalyticsEvent({ event: 'TestEvent' })}
          />
          <ActionButton
            label="Send Crash Report"
            onPress={() => host.sendCrashReport(new Error('Test Error'))}
          />
          <ActionButton label="Navigate To SignIn" onPress={navigateToSignIn} />
          <ActionButton label="Get Auth Token" onPress={getAuthToken} />
        </ScrollView>
        <ActionButton fullWidth label="Close" onPress={close} />
      </View>
    </PopupOverlay>
  );
}

const createStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    panel: { gap: 12, padding: 16, borderRadius: 5, backgroundColor: background.card },
    title: {
      ...getFontStyleForWeight(Fonts.weight.bold),
      fontSize: Fonts.size.large,
      textAlign: 'center',
      color: text.primary,
    },
    content: { gap: 12 },
    name: {
      ...getFontStyleForWeight(Fonts.weight.bold),
      fontSize: Fonts.size.normal,
      color: text.primary,
    },
    fact: { fontSize: Fonts.size.small, color: text.primary },
  });
