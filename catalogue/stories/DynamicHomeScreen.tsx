/*
 * Registers the home screen with fixture cards, its footer on and no refresh under way. The
 * refresh flag, error and update time are constants, so pulling to refresh is reported as an
 * action but does not alter what is shown.
 */
import { DynamicHomeScreen } from '@/app/content/home/DynamicHomeScreen';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { cards, getCardProps } from '@/catalogue/fixtures/cards';

/**
 * Built once outside the render callback, so the screen receives the same object each time.
 */
const cardActions = { openVideoModal: action('openVideoModal'), playAudio: action('playAudio') };

const stories: StoryFunction = storiesOf =>
  storiesOf('Screens|DynamicHomeScreen').add('DynamicHomeScreen', () => (
    <DynamicHomeScreen
      cards={cards}
      getCardProps={getCardProps}
      cardActions={cardActions}
      isPullingToRefresh={false}
      renderFooter
      pullToRefreshError={null}
      updatedAt={null}
      onPressCard={action('onPressCard')}
      onPressCategory={action('onPressCategory')}
      onPressShare={action('onPressShare')}
      onDismissPullToRefreshError={action('onDismissPullToRefreshError')}
      onRefresh={action('onRefresh')}
      onBookmarkSignIn={action('onBookmarkSignIn')}
    />
  ));

export default stories;
