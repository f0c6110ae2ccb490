// An item's pictures as a titled strip. A single picture fills the width instead.
import { useState } from 'react';
import { type NativeScrollEvent, StyleSheet, View } from 'react-native';
import type { AnalyticsEvent } from '@/app/core/analytics/analytics';
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';
import { TouchableOpacity } from '@/app/design/lists/touchables';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import { DeviceUtil } from '@/platform/device';
import { CachedPicture } from '@/platform/ui/picture';
import { SnapStrip } from '@/platform/ui/snapStrip';
import { Text } from '@/platform/ui/text';
import { placeholderImages } from './pictures';

export const slideSize = 260;
export const slideSpacing = 15;
const maxSlides = 6;

export interface ImageCarouselData {
  /** URLs, in display order. */
  images: string[];
  title?: string | null;
}

interface Props {
  imageCarousel: ImageCarouselData;
  /** Identifies the carousel in its analytics events. */
  uuid: string;
  analyticsSaveEvent(event: AnalyticsEvent): void;
  openImageModal(imageUri: string): void;
}

/** Offsets are fractional where sizes are rounded, so the end can be missed by less than a point. */
const isAtEnd = ({ layoutMeasurement, contentOffset, contentSize }: NativeScrollEvent) =>
  contentSize.width - (layoutMeasurement.width + contentOffset.x) < 1;

export function ImageCarousel({ imageCarousel, uuid, analyticsSaveEvent, openImageModal }: Props) {
  const styles = useThemedStyles(createStyles);
  const [width, setWidth] = useState(0);
  const { title } = imageCarousel;
  const images = imageCarousel.images.slice(0, maxSlides);
  const [onlyImage] = images.length === 1 ? images : [];

  const report = (event: string, State: string) =>
    analyticsSaveEvent({ event, attributes: { UUID: uuid, State } });
  const expand = (imageUri: string) => {
    report(AnalyticsEventNames.ImageCarouselExpandImage, imageUri);
    openImageModal(imageUri);
  };

  return (
    <View
      // A screen that another one covers has no width in the browser; the picture keeps its size meanwhile.
      onLayout={({ nativeEvent: { layout } }) => setWidth(current => layout.width || current)}
      style={styles.container}
      testID="imageCarousel"
    >
      {!!title && (
        <Text
          accessibilityRole="header"
          ellipsizeMode={DeviceUtil.os === 'android' ? 'tail' : 'clip'}
          numberOfLines={1}
          style={styles.title}
        >
          {title.toUpperCase()}
        </Text>
      )}
      {onlyImage ? (
        <CarouselImage imageUri={onlyImage} onPress={expand} size={Math.max(0, width - 2 * slideSpacing)} />
      ) : (
        <SnapStrip
          data={images}
          keyExtractor={(imageUri, index) => `${index}-${imageUri}`}
          onMomentumScrollEnd={({ nativeEvent }) => {
            if (nativeEvent) report(AnalyticsEventNames.SwipeImageCarousel, String(isAtEnd(nativeEvent)));
          }}
          paddingEnd={slideSpacing}
          renderItem={({ item, index }) => (
            <CarouselImage
              imageUri={item}
              label={`Picture ${index + 1} of ${images.length}`}
              onPress={expand}
            />
          )}
          snapInterval={slideSize + slideSpacing}
          testID="imageCarouselStrip"
        />
      )}
    </View>
  );
}

interface SlideProps {
  imageUri: string;
  size?: number;
  /** For screen readers. */
  label?: string;
  onPress(imageUri: string): void;
}

export function CarouselImage({ imageUri, size = slideSize, label = 'Picture', onPress }: SlideProps) {
  const styles = useThemedStyles(createStyles);
  const square = { width: size, height: size };
  return (
    <TouchableOpacity
      accessibilityLabel={label}
      accessibilityRole="button"
      onPress={() => onPress(imageUri)}
      style={[styles.slide, square]}
    >
      <CachedPicture
        placeholder={placeholderImages.defaultImagesFromApp.sqr}
        source={{ uri: imageUri }}
        style={square}
      />
    </TouchableOpacity>
  );
}

const createStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    container: { paddingVertical: slideSpacing, backgroundColor: background.card },
    title: {
      ...getFontStyleForWeight(Fonts.weight.bold),
      fontSize: Fonts.size.small,
      color: text.secondary,
      marginHorizontal: slideSpacing,
      marginBottom: 10,
    },
    slide: { marginLeft: slideSpacing, borderRadius: Metrics.cardBorderRadius, overflow: 'hidden' },
  });
