/*
 * Registers the cropper with two crop shapes over the same picture and handlers.
 */
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';
import { CropperView } from '@/platform/ui/cropper/CropperView';

/**
 * The picture measures 1000 by 667. The circle's 800 by 800 shape is taller than that, and the
 * banner's 2000 by 826 exceeds it on both sides, so both stories ask for more pixels than the
 * picture has.
 */
const cropper = {
  uri: pictureUrl('lighthouse/harbour-morning/nat.jpg'),
  imageSize: { width: 1000, height: 667 },
  onCancel: action('onCancel'),
  onChoose: action('onChoose'),
};

const stories: StoryFunction = storiesOf =>
  storiesOf('Screens|Cropper')
    .add('Circle', () => <CropperView {...cropper} shape={{ width: 800, height: 800 }} hasCircleOverlay />)
    .add('Banner', () => <CropperView {...cropper} shape={{ width: 2000, height: 826 }} />);

export default stories;
