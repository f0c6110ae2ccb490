import type { RelatedItem } from '@/app/content/item/contentItem';
import { RelatedItems } from '@/app/content/item/related/RelatedItems';
import { RelatedContentTypes } from '@/app/content/item/related/relatedContent';
import { Metrics } from '@/app/design/tokens/metrics';
import { audioPlayerInitialState } from '@/app/media/audio/audioPlayer';
import { MediaStatus } from '@/app/media/kinds';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';
import { settings } from '@/catalogue/fixtures/settings';

const relatedItems = [
  ['boat-shed', 'Mending nets', 'Nora Keane'],
  ['open-bible', 'What the ferryman knew about waiting for the tide', 'Tobias Lund'],
  ['harbour-morning', 'Early', null],
  ['merrin-light', 'A lamp on a stand', 'Nora Keane'],
].map(([uuid, name, subtitle], index) => {
  const bos = JSON.stringify({ start_time: `2018-06-2${index}T11:00:00Z`, all_day: index === 2 });
  const properties = [{ uuid: `${uuid}-time`, item: uuid, type: 'timeframe', bos }];
  return {
    uuid,
    name,
    subtitle,
    image: { uri: pictureUrl(`lighthouse/${uuid}/sqr.jpg`) },
    properties,
  } as RelatedItem;
});

const audioPlayer = {
  ...audioPlayerInitialState,
  currentUuid: 'open-bible',
  nowPlaying: { title: '', duration: 3725 },
  playingStatuses: { 'open-bible': MediaStatus.PLAYING, 'open-bible/open-bible-time': MediaStatus.PLAYING },
};

const types = {
  Cards: RelatedContentTypes.DEFAULT,
  Audio: RelatedContentTypes.AUDIO,
  Events: RelatedContentTypes.EVENT,
};

const stories: StoryFunction = storiesOf => {
  for (const [name, type] of Object.entries(types)) {
    storiesOf('Look|Related items').add(name, () => (
      <RelatedItems
        relatedItems={relatedItems}
        type={type}
        title="YOU MIGHT ALSO LIKE"
        currentItemUuid="boat-shed"
        width={Metrics.fullWidth}
        open={action('open')}
        analyticsSaveEvent={action('analytics save event')}
        audio_player={audioPlayer}
        settings={settings}
      />
    ));
  }
};
export default stories;
