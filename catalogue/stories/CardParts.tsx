// Galleries of a card's header, featured label, footer and preview.
import type { ComponentProps, ComponentType, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import * as sizes from '@/app/content/home/cardSizes';
import { FeaturedLabel } from '@/app/content/home/cards/FeaturedLabel';
import { Footer, type FooterProps } from '@/app/content/home/cards/Footer';
import { Header, type HeaderProps } from '@/app/content/home/cards/Header';
import { Preview, type PreviewProps } from '@/app/content/home/cards/Preview';
import { PreviewImage } from '@/app/content/home/cards/PreviewImage';
import { Colors } from '@/app/design/tokens/colors';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { videoThumb } from '@/catalogue/fixtures/items';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StorySection } from '@/catalogue/support/StorySection';

/**
 * The three cases narrow step by step: a label, then a background color without a label, then
 * neither, which leaves the header to its own defaults.
 */
const headers: Record<string, HeaderProps> = {
  'Header with label': { label: 'UPCOMING EVENT' },
  'Header with no label': { bgColor: Colors.GREY },
  'Header with no label and no background color': {},
};

const Headers = () => (
  <View>
    {Object.entries(headers).map(([title, props]) => (
      <StorySection key={title} title={title}>
        <View>
          <Header {...props} />
        </View>
      </StorySection>
    ))}
  </View>
);

/**
 * One word serves twice: 'Featured' is the section's title and key, and its upper-case form
 * 'FEATURED' is the label's text.
 */
const FeaturedLabels = () => (
  <ScrollView>
    {['Featured', 'Highlight'].map(title => (
      <StorySection key={title} title={title}>
        <View style={styles.picture}>
          <FeaturedLabel text={title.toUpperCase()} />
        </View>
      </StorySection>
    ))}
  </ScrollView>
);

/**
 * Base props of the two footer families below. A variant adds its flags by spreading, so a change
 * here reaches each footer built on it.
 */
const campaign = { age: '1d', label: 'CAMPAIGNS' };
const event = { label: 'SEE DETAILS', sharable: true, showCalendar: true };

const footers: Record<string, FooterProps> = {
  'Footer on sharable card with age': { ...campaign, sharable: true },
  'Footer on card with age': campaign,
  'Footer on sharable event card': event,
  'Footer on sharable event card with separator': { ...event, showSeperator: true },
  'Footer on sharable featured event card with separator': { ...event, showSeperator: true, fullWidth: true },
};

/**
 * Takes an entry of the table as a tuple, so that the gallery can map over it directly and the
 * one-by-one stories can reuse it. The section's padding is dropped for a full-width footer, which
 * would otherwise be inset; where fullWidth is left out, the negation gives true and the padding
 * stays.
 */
const renderFooter = ([title, props]: [string, FooterProps]) => (
  <StorySection key={title} title={title} usePadding={!props.fullWidth}>
    <Footer {...props} />
  </StorySection>
);

const Footers = () => <View>{Object.entries(footers).map(renderFooter)}</View>;

const contentImage = pictureUrl('lighthouse/harbour-morning/dhs.jpg');
/**
 * Fixes the width and leaves the height to the caller, so one width can be paired with several
 * heights. It returns a plain width and height object, made to be spread into props.
 */
const full = (height: number) => ({ width: sizes.FULLWIDTH, height });
const generic = (height: number) => ({ width: sizes.GENERIC_WIDTH, height });
const fullVideo = full(sizes.FULLWIDTH_HEIGHT_169);
const genericVideo = generic(sizes.GENERIC_HEIGHT_169);
/**
 * Supplies the status together with its play handler, so a preview gets both or neither. The
 * number ends up in the action's name: video(2, 'LOADING') reports as 'press video 2'.
 */
const video = (press: number, videoStatus: PreviewProps['videoStatus'] = 'READY') => ({
  videoStatus,
  onPlayVideo: action(`press video ${press}`),
});
const audio = (press: number, audioStatus: PreviewProps['audioStatus'] = 'READY') => ({
  audioStatus,
  onPlayAudio: action(`press audio ${press}`),
});

/**
 * Each entry is put together from a size, one or two media helpers and its own extras. The dual
 * media cards spread both video and audio; these set different keys, so neither overwrites the
 * other.
 */
const previews: Record<string, PreviewProps> = {
  'first card: video preview with no thumbnail and FEATURED label': {
    ...fullVideo,
    ...video(1),
    isFirst: true,
    duration: '15:20',
  },
  'featured card: video preview with SPECIAL label on loading status': {
    ...fullVideo,
    ...video(2, 'LOADING'),
    imageUri: contentImage,
    duration: '01:30',
  },
  'video preview image with FEATURED label': {
    ...genericVideo,
    ...video(3, 'PLAYING'),
    imageUri: videoThumb,
  },
  'first card: audio preview on playing status': {
    ...full(sizes.FULLWIDTH_HEIGHT_125),
    ...audio(3, 'PLAYING'),
    previewBgColor: CustomColors.TENANT_GREEN,
    isFirst: true,
    featured: true,
  },
  'Dual Media card': { ...genericVideo, ...video(4), ...audio(2), imageUri: contentImage },
  'Dual Media featured card': {
    ...fullVideo,
    ...video(5),
    ...audio(3),
    imageUri: contentImage,
    isFirst: true,
    featured: true,
    featuredLabel: 'SPECIAL',
  },
};

/**
 * as const keeps audioStatus at the literal 'READY' instead of widening it to string when the
 * object is spread below.
 */
const audioImage = { bgColor: CustomColors.TENANT_GREEN, audioStatus: 'READY' } as const;

const previewImages: Record<string, ComponentProps<typeof PreviewImage>> = {
  'default image': generic(sizes.GENERIC_HEIGHT),
  'image from url': { ...generic(sizes.GENERIC_HEIGHT), uri: contentImage },
  'fullwidth image from url': { ...full(sizes.FULLWIDTH_HEIGHT), uri: contentImage },
  'video thumbnail image': { ...genericVideo, uri: videoThumb },
  'fullwidth video thumbnail image': { ...fullVideo, uri: videoThumb },
  'audio image': { ...generic(sizes.GENERIC_HEIGHT_125), ...audioImage },
  'fullwidth audio image': { ...full(sizes.FULLWIDTH_HEIGHT_125), ...audioImage },
};

/**
 * Takes a component and a table of its props and returns a gallery component. The type parameter
 * ties the two together, so an entry that does not fit Picture fails to compile. Call it at module
 * level, as below: a call during render would make a new component type each time, and React would
 * remount the whole gallery.
 */
const pictureGallery =
  <Props extends object>(Picture: ComponentType<Props>, entries: Record<string, Props>) =>
  () => (
    <ScrollView>
      {Object.entries(entries).map(([title, props]) => (
        <StorySection key={title} title={title} usePadding={false}>
          <View style={styles.centered}>
            <Picture {...props} />
          </View>
        </StorySection>
      ))}
    </ScrollView>
  );

/**
 * The keys serve as story names. The first three values are components written out above, the last
 * two are made by pictureGallery, and all five can be rendered without props.
 */
export const cardPartStories = {
  Header: Headers,
  'Featured Label': FeaturedLabels,
  Footer: Footers,
  Preview: pictureGallery(Preview, previews),
  PreviewImage: pictureGallery(PreviewImage, previewImages),
};

/**
 * Turns a table into a registration function: nothing is registered until the result is called
 * with storiesOf. The comma in the type parameter list is needed in a .tsx file, where a bare
 * <Props> would be read as the start of an element.
 */
const oneByOne =
  <Props,>(
    title: string,
    entries: Record<string, Props>,
    renderEntry: (entry: [string, Props]) => ReactNode,
  ): StoryFunction =>
  storiesOf => {
    // entry is a fresh constant in each pass, so each closure renders its own variant. entry[0] is
    // the key, used as the story's name.
    for (const entry of Object.entries(entries)) storiesOf(title).add(entry[0], () => renderEntry(entry));
  };

// Each variant as a story of its own. The registry has the galleries instead.
export const FooterLegacyStory = oneByOne('Components|Card parts|Footer', footers, renderFooter);
/**
 * Unlike the gallery, this renders the preview without the centering wrapper, so a generic-width
 * card is placed by the section itself.
 */
export const PreviewLegacyStory = oneByOne('Components|Card parts|Preview', previews, ([title, props]) => (
  <StorySection title={title} usePadding={false}>
    <Preview {...props} />
  </StorySection>
));

const styles = StyleSheet.create({
  picture: { height: 70, backgroundColor: Colors.GREY },
  centered: { alignItems: 'center' },
});
