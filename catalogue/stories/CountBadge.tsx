/*
 * Registers one badge story for each entry of a props table, with the entry's key as the story
 * name.
 */
import { CountBadge } from '@/app/design/basics/CountBadge';
import { Colors } from '@/app/design/tokens/colors';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StorySection } from '@/catalogue/support/StorySection';

const blue = { backgroundColor: Colors.BLUE, color: Colors.YELLOW, count: 1, size: 16 };

/**
 * The offset entry reuses the blue props and adds just a container position, so the two blue
 * stories differ in placement alone. The const assertion keeps 'absolute' a literal type, as the
 * style typing requires.
 */
const badges = {
  'Green Badge': { backgroundColor: CustomColors.TENANT_GREEN, color: Colors.YELLOW, count: 5, size: 36 },
  'Red Badge': { backgroundColor: Colors.RED, color: Colors.BLACK, count: 20, size: 48 },
  'Blue Badge': blue,
  'Blue Badge with custom offset': {
    ...blue,
    containerStyle: { position: 'absolute', top: 20, left: 20 },
  },
} as const;

const stories: StoryFunction = storiesOf => {
  for (const [name, props] of Object.entries(badges)) {
    storiesOf('Components|Badge').add(name, () => (
      <StorySection>
        <CountBadge {...props} />
      </StorySection>
    ));
  }
};

export default stories;
