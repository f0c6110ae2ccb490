/*
 * Registers three tag stories under one title. Only the default tag has knobs, for its colour and
 * text; the verified and unverified tags receive nothing but the shared style.
 */
import { ColorTag, UnverifiedTag, VerifiedTag } from '@/app/profile/ColorTag';
import { color, text } from '@/catalogue/engine/knobs';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { CustomColors } from '@/catalogue/support/CustomColors';

/**
 * The const assertion keeps 'center' as a literal type; widened to string, it would not fit a
 * React Native style.
 */
const style = { alignSelf: 'center', marginTop: 10 } as const;

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|Tag')
    .add('default', () => (
      <ColorTag color={color('color', CustomColors.TENANT_GREEN)} text={text('text', 'Tag')} style={style} />
    ))
    .add('verified', () => <VerifiedTag style={style} />)
    .add('unverified', () => <UnverifiedTag style={style} />);

export default stories;
