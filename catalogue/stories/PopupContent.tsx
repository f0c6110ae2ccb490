/*
 * Shows popup contents in two ways: a gallery that lays them out side by side with their titles on
 * a dimmed background, and a single one inside the real overlay. The gallery has no state, while
 * the overlay keeps its own visibility so that it can be closed.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PopupContent } from '@/app/design/popups/PopupContent';
import { PopupOverlay } from '@/app/design/popups/PopupOverlay';
import { Colors } from '@/app/design/tokens/colors';
import { errorProps, infoProps, termsAndConditionProps, welcomeProps } from '@/catalogue/fixtures/popups';
import { StorySection } from '@/catalogue/support/StorySection';

const popups = [
  { title: 'Welcome PopupContent', props: welcomeProps },
  { title: 'Info PopupContent with one button', props: infoProps },
  { title: 'Error PopupContent with two buttons', props: errorProps },
  {
    title: 'Terms and Condition Accept popup with link in the message',
    props: termsAndConditionProps,
  },
];

export const PopupContents = () => (
  <ScrollView style={styles.dimmed}>
    {popups.map(({ title, props }) => (
      <View key={title} style={styles.entry}>
        <StorySection title={title} usePadding={false}>
          <View style={styles.centred}>
            <PopupContent {...props} />
          </View>
        </StorySection>
      </View>
    ))}
  </ScrollView>
);

/** "OK" closes it until the story is opened again. */
export function OpenPopupOverlay() {
  const [isVisible, setIsVisible] = useState(true);
  // Takes the first button as the one that closes. Only its onPress is replaced, after the spread,
  // so its other props and the remaining buttons stay as they are. The fixture must therefore have
  // at least one button, with "OK" in first place.
  const [ok, ...others] = welcomeProps.buttons;
  return (
    <PopupOverlay visible={isVisible} label={welcomeProps.header}>
      <PopupContent {...welcomeProps} buttons={[{ ...ok!, onPress: () => setIsVisible(false) }, ...others]} />
    </PopupOverlay>
  );
}

const styles = StyleSheet.create({
  dimmed: { backgroundColor: Colors.BLACK_ALPHA_60 },
  entry: { marginBottom: 20 },
  centred: { alignItems: 'center' },
});
