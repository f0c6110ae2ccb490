import { StyleSheet, View } from 'react-native';
import MarkerPinLocationIllustration from '@/app/artwork/illustrations/MarkerPinLocationIllustration';
import { PopupButtons } from '@/app/design/popups/PopupButtons';
import { popupContentStyles } from '@/app/design/popups/PopupContent';
import { PopupOverlay } from '@/app/design/popups/PopupOverlay';
import { PopupText } from '@/app/design/popups/PopupText';
import { MessageType } from '@/app/design/popups/popupMessage';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Text } from '@/platform/ui/text';

interface Props {
  visible?: boolean;
  appPrimaryColor: string;
  onUpdate(): void;
  onSkip(): void;
}

const heading = 'Update Location Settings';

export function UpdateLocationPermissionSetting({
  visible = true,
  appPrimaryColor,
  onUpdate,
  onSkip,
}: Props) {
  const popup = useThemedStyles(popupContentStyles);
  return (
    <PopupOverlay visible={visible} label={heading}>
      <View style={[popup.container, styles.popup]}>
        <MarkerPinLocationIllustration appPrimaryColor={appPrimaryColor} />
        <Text role="heading" aria-level={2} style={[popup.header, popup.headerBelowIcon]}>
          {heading}
        </Text>
        <View style={styles.text}>
          <PopupText
            messages={[
              { type: MessageType.TEXT, text: 'Never miss' },
              { type: MessageType.SEMI_BOLD_TEXT, text: 'location-specific updates' },
              {
                type: MessageType.TEXT,
                text: 'by giving the app access to location data even when the app is closed and not in use.',
              },
            ]}
          />
        </View>
        <PopupButtons
          isHorizontal
          buttons={[
            { label: 'No Thanks', color: appPrimaryColor, onPress: onSkip },
            { label: 'Update Settings', color: appPrimaryColor, onPress: onUpdate },
          ]}
        />
      </View>
    </PopupOverlay>
  );
}

const styles = StyleSheet.create({
  popup: { paddingTop: 40 },
  text: { paddingHorizontal: 25, paddingBottom: 30 },
});
