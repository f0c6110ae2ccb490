// Tells the user what they lose by deleting their profile, before they confirm it.
import { ScrollView, StyleSheet, View } from 'react-native';
import { useIllustrationTint } from '@/app/artwork/tint';
import { CircleMask } from '@/app/design/basics/CircleMask';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { IconType } from '@/app/design/icons/iconType';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';

/**
 * Shows a farewell addressed to the user by first name, a warning of what will be lost, and one
 * button. The view deletes nothing itself: pressing the button only calls `onCloseProfile`, and
 * what follows is up to the caller. There is no button to cancel, so leaving is a matter for the
 * navigation around it.
 */
interface Props {
  firstName: string;
  onCloseProfile(): void;
}

export function CloseProfileView({ firstName, onCloseProfile }: Props) {
  const styles = useThemedStyles(createStyles);
  // One colour serves twice: as it is for the icon, and through `useIllustrationTint` for the
  // circle behind it.
  const color = useTheme().themeColors.primary.default;
  const tint = useIllustrationTint(color);
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <View style={styles.message}>
        <CircleMask
          circleSize={90}
          color={tint}
          icon="Cry"
          iconType={IconType.SVG}
          iconColor={color}
          size={52}
        />
        <Text role="heading" style={styles.title}>
          {`${firstName}, we’re sorry to see you go`}
        </Text>
        <Text style={styles.text}>
          Deleting your profile means you will lose all profile-related information including, but not limited
          to, your saved preferences, bookmarks and giving history.
        </Text>
      </View>
      <ActionButton fullWidth label="CONTINUE TO PROFILE DELETION" onPress={onCloseProfile} />
    </ScrollView>
  );
}

/**
 * Both `flexGrow` values work together. The content fills at least the height of the screen and
 * the message takes the spare room, which pushes the button to the bottom; with large text the
 * content grows past the screen and scrolls.
 */
const createStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    screen: { backgroundColor: background.card },
    content: { flexGrow: 1, padding: 20 },
    message: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
    title: { marginTop: 20, fontSize: Fonts.size.larger, textAlign: 'center', color: text.primary },
    text: {
      marginVertical: 20,
      fontSize: Fonts.size.normal,
      lineHeight: Fonts.size.largest,
      textAlign: 'center',
      color: text.secondary,
    },
  });
