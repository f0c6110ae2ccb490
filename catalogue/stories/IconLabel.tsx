/*
 * Shows IconLabel three times: with its default look, with a grey icon, and with a larger icon and
 * font in a church's green. Each press goes to an action with its own number, which tells the
 * labels apart.
 */
import { ScrollView } from 'react-native';
import { IconLabel } from '@/app/design/basics/IconLabel';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { action } from '@/catalogue/engine/action';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StorySection } from '@/catalogue/support/StorySection';

/**
 * Used for both the icon and the label, so the two keep the same color. The label adds its font
 * size in a second style after it.
 */
const green = { color: CustomColors.TENANT_GREEN };

export const IconLabelGallery = () => (
  <ScrollView>
    <StorySection title="IconLabel">
      <IconLabel icon="ui-info" label="Why we use mobile number" onPress={action('press action button 1')} />
    </StorySection>
    <StorySection title="IconLabel with grey icon">
      <IconLabel
        icon="ui-help"
        label="Need help?"
        iconStyle={{ color: Colors.GREY }}
        onPress={action('press action button 2')}
      />
    </StorySection>
    <StorySection title="IconLabel with bigger icon & font & green color">
      <IconLabel
        icon="ui-security"
        iconSize={50}
        iconStyle={green}
        label="Lock screen"
        labelStyle={[green, { fontSize: Fonts.size.largest }]}
        onPress={action('press action button 3')}
      />
    </StorySection>
  </ScrollView>
);
