import { DefaultEventItemHeader } from '@/app/content/item/headers/DefaultEventItemHeader';
import { DetailFullItemHeader } from '@/app/content/item/headers/DetailFullItemHeader';
import { DetailPlainItemHeader } from '@/app/content/item/headers/DetailPlainItemHeader';
import { DetailSquareItemHeader } from '@/app/content/item/headers/DetailSquareItemHeader';
import { FullEventItemHeader } from '@/app/content/item/headers/FullEventItemHeader';
import { VideoAudioItemHeader } from '@/app/content/item/headers/VideoAudioItemHeader';
import { MediaStatus } from '@/app/media/kinds';
import { readImages } from '@/app/storage/content/readImages';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { images, images3, placeholder, videoThumb } from '@/catalogue/fixtures/items';
import { screenItem, screenItemAudio } from '@/catalogue/fixtures/screenItems';
import { settings } from '@/catalogue/fixtures/settings';

const itemHeaderStoryDefaults = {
  title: 'The Lamp Room: Winter',
  subtitle: 'In cinemas now',
  settings,
  numberOfLines: 3,
};

const day = Date.UTC(2018, 9, 11, 11);
const timeframe = { start_time: day, end_time: day, all_day: 1 };

const pictured = {
  ...itemHeaderStoryDefaults,
  itemImages: readImages(images3),
  itemParentImages: readImages(images),
  placeholderImageUrl: placeholder,
};

const square = { ...pictured, videoThumbUrl: videoThumb, audio: false };

const media = {
  ...pictured,
  item: screenItemAudio,
  audioPlayer: { playingStatuses: { i: MediaStatus.READY } },
  playAudio: action('playAudio'),
  playVideo: action('playVideo'),
  videoDuration: 100,
  videoPastProgress: 10,
};

const film = {
  ...screenItem,
  properties: screenItem.properties.filter(({ type }) => type === 'video'),
};
const filmed = { ...media, item: film };

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|Item|Header')
    .add('Detail Event', () => <DefaultEventItemHeader {...itemHeaderStoryDefaults} timeframe={timeframe} />)
    .add('Detail Full', () => <DetailFullItemHeader {...pictured} type="detail-full" />)
    .add('Detail Full: no label', () => <DetailFullItemHeader {...pictured} type="detail-full-no-label" />)
    .add('Detail Full: no overlay', () => (
      <DetailFullItemHeader {...pictured} type="detail-full-no-overlay" />
    ))
    .add('Detail Plain', () => <DetailPlainItemHeader {...itemHeaderStoryDefaults} />)
    .add('Detail Square with video thumb and image', () => <DetailSquareItemHeader {...square} />)
    .add('Detail Square with video thumb', () => <DetailSquareItemHeader {...square} itemImages={null} />)
    .add('Full event', () => <FullEventItemHeader {...pictured} timeframe={timeframe} />)
    .add('Video audio: Video', () => <VideoAudioItemHeader {...filmed} />)
    .add('Video audio: Video no image', () => <VideoAudioItemHeader {...filmed} itemImages={null} />)
    .add('Video audio: Audio', () => <VideoAudioItemHeader {...media} audio />)
    .add('Video audio: Audio no image', () => <VideoAudioItemHeader {...media} audio itemImages={null} />);
export default stories;
