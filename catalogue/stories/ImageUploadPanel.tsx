/*
 * Registers the avatar and the wallpaper upload panel, each without and with an image. The
 * variants differ only in imageUri, which is left out where there is no image.
 */
import { AvatarUploadPanel } from '@/app/profile/edit/AvatarUploadPanel';
import { WallpaperUploadPanel } from '@/app/profile/edit/WallpaperUploadPanel';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';
import { CustomColors } from '@/catalogue/support/CustomColors';

/**
 * Common to both panels; networkStatus is true, so no story here shows them offline.
 */
const panel = { networkStatus: true, onPressCamera: action('onPressCamera') };
/**
 * The color is added for the avatar panel only, as the wallpaper panel is used without one.
 */
const avatarPanel = { ...panel, appPrimaryColor: CustomColors.TENANT_GREEN };

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|Image Upload Panel')
    .add('Avatar upload panel - without image', () => <AvatarUploadPanel {...avatarPanel} />)
    .add('Avatar upload panel - with image', () => (
      <AvatarUploadPanel {...avatarPanel} imageUri={pictureUrl('lighthouse/nora-comeau/sqr.jpg')} />
    ))
    .add('WallPaper upload panel - without image', () => <WallpaperUploadPanel {...panel} />)
    .add('WallPaper upload panel - with image', () => (
      <WallpaperUploadPanel {...panel} imageUri={pictureUrl('lighthouse/harbour-morning/lmw.jpg')} />
    ));

export default stories;
