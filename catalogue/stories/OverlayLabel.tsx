/*
 * Shows the overlay label twice, once with its own look and once with a red border color passed
 * through containerStyle, the way for a caller to restyle it.
 */
import { View } from 'react-native';
import { OverlayLabel } from '@/app/design/labels/OverlayLabel';
import { Colors } from '@/app/design/tokens/colors';
import { StorySection } from '@/catalogue/support/StorySection';

export const OverlayLabels = () => (
  <View>
    <StorySection title="Plain label">
      <OverlayLabel text="FEATURED" />
    </StorySection>
    <StorySection title="Label with custom style">
      <OverlayLabel text="CUSTOM" containerStyle={{ borderColor: Colors.RED }} />
    </StorySection>
  </View>
);
