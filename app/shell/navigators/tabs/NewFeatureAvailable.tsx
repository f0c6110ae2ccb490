import { StyleSheet, View } from 'react-native';
import { useIllustrationTint } from '@/app/artwork/tint';
import { featureFlags } from '@/app/core/config/flags';
import { CircleMask } from '@/app/design/basics/CircleMask';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { IconType } from '@/app/design/icons/iconType';
import { messageScreenStyles } from '@/app/design/sheets/MessageScreen';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Text } from '@/platform/ui/text';

interface Props {
  appPrimaryColor: string;
  /** Without it there is nothing newer to start yet. */
  restartApp?: () => void;
}

/** Placeholder for content that this app version can't show yet. */
export function NewFeatureAvailable({ appPrimaryColor, restartApp }: Props) {
  const styles = useThemedStyles(messageScreenStyles);
  return (
    <View style={styles.container}>
      <CircleMask
        color={useIllustrationTint(appPrimaryColor)}
        icon="GiftSurprise"
        iconType={IconType.SVG}
        iconColor={appPrimaryColor}
        size={60}
      />
      <Text style={styles.header}>We added something new!</Text>
      <Text style={styles.message}>Please restart your app to use this new feature.</Text>
      {restartApp && (
        <ActionButton
          label="RESTART APP NOW"
          onPress={restartApp}
          backgroundColor={featureFlags.DARK_MODE() ? undefined : appPrimaryColor}
          containerStyle={buttonStyle.restart}
        />
      )}
    </View>
  );
}

const buttonStyle = StyleSheet.create({ restart: { marginTop: 24 } });
