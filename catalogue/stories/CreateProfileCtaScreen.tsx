/*
 * Registers the create-profile prompt once for each set of feature flags. Each set is spread into
 * the screen, while confirming and skipping are reported as actions.
 */
import { View } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { flexStyles } from '@/app/design/tokens/flexStyles';
import { CreateProfileCtaScreen } from '@/app/profile/CreateProfileCtaScreen';
import { action } from '@/catalogue/engine/action';
import { number } from '@/catalogue/engine/knobs';
import type { StoryFunction } from '@/catalogue/engine/stories';

/**
 * Only the giving-statements entry sets isGivingStatementsSupported; in the others the prop stays
 * undefined, so the screen falls back to its own handling of a missing flag.
 */
const variants = {
  Default: { appPrimaryColor: Colors.BLUE, isMyGivingEnabled: true, isMyListEnabled: true },
  'Default with Giving Statements': {
    appPrimaryColor: Colors.BLUE,
    isMyGivingEnabled: true,
    isMyListEnabled: true,
    isGivingStatementsSupported: true,
  },
  'Default No Giving': { appPrimaryColor: Colors.GREEN, isMyGivingEnabled: false, isMyListEnabled: true },
};

const stories: StoryFunction = storiesOf => {
  for (const [name, properties] of Object.entries(variants)) {
    // The knob is read inside the render callback, so the padding follows its current value. It
    // starts at 0 and moves in steps of 1 up to 200.
    storiesOf('Screens|CreateProfileCtaScreen').add(name, () => (
      <View
        style={[
          flexStyles.flex1,
          { paddingBottom: number('Bottom Padding', 0, { min: 0, max: 200, step: 1 }) },
        ]}
      >
        <CreateProfileCtaScreen {...properties} onConfirm={action('confirm')} onSkip={action('skip')} />
      </View>
    ));
  }
};

export default stories;
