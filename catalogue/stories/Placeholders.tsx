// Stories of the placeholders that are shown in place of content.
import { CircleMask } from '@/app/design/basics/CircleMask';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { IconType } from '@/app/design/icons/iconType';
import { NoService } from '@/app/design/placeholders/NoService';
import { NoSignal } from '@/app/design/placeholders/NoSignal';
import { ProfileTabPlaceholder } from '@/app/design/placeholders/ProfileTabPlaceholder';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';

/**
 * The chain works because add returns the object it was called on, so further stories join the
 * same heading. The first placeholder takes its graphic and button as functions that return
 * elements, which leaves it to the placeholder when to render them. The other two are rendered
 * without props.
 */
const stories: StoryFunction = storiesOf =>
  storiesOf('Components|Placeholder')
    .add('With a button', () => (
      <ProfileTabPlaceholder
        renderGraphic={() => <CircleMask icon="BookmarkAdded" iconType={IconType.SVG} />}
        title="Bookmarks"
        subtitle="Your bookmarks will appear here."
        renderButton={() => <ActionButton label="SIGN IN OR REGISTER" onPress={action('onSignIn')} />}
      />
    ))
    .add('No signal', () => <NoSignal />)
    .add('No service', () => <NoService />);

export default stories;
