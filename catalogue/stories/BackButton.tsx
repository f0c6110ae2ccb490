/*
 * Registers back and close variants of one button, each on a bar whose color is worked out from
 * the button's own props. The bar passes those props on and adds the navigation fixture last.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { BackButton } from '@/app/design/buttons/BackButton';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { navigationFixture } from '@/catalogue/fixtures/navigation';

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|Modal Back Button')
    .add('Default Back button', () => <OnBar type="BACK" />)
    .add('Blue Back button ', () => <OnBar type="BACK" tintColor={Colors.BLUE} />)
    .add('Back button with shadow', () => <OnBar type="BACK" shadow />)
    .add('Default Modal Close button', () => <OnBar type="CLOSE" />)
    .add('Blue Modal Close button', () => <OnBar type="CLOSE" tintColor={Colors.BLUE} />);

export default stories;

function OnBar(props: ComponentProps<typeof BackButton>) {
  const { background } = useTheme().themeColors;
  // CLOSE sits on the default background and BACK on the inverted one. A shadow overrides both:
  // BACK with shadow gets a grey bar, although ofType is defaultInverted.
  const ofType = props.type === 'CLOSE' ? background.default : background.defaultInverted;
  return (
    <View style={{ backgroundColor: props.shadow ? Colors.GREY : ofType }}>
      <BackButton {...props} navigation={navigationFixture} />
    </View>
  );
}
