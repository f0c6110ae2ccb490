// An item as a small card, for strips and grids: picture, texts, and optionally bookmark and share buttons.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import { BookmarkButtonSmall } from '@/app/design/buttons/BookmarkButtonSmall';
import { ShareButton } from '@/app/design/buttons/ShareButton';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import { TouchableOpacity } from '@/app/design/lists/touchables';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import { placeholderImages } from '@/app/lists/pictures';
import { CachedPicture } from '@/platform/ui/picture';
import type { PictureSource } from '@/platform/ui/picture/types';
import { Text } from '@/platform/ui/text';
import { cardFrameStyles } from './cardFrameStyles';

/**
 * The whole set is spread into `Picture` and `Footer`, so a prop added here reaches both without
 * further wiring.
 */
export interface MiniCardProps {
  uuid: string;
  title?: string | null;
  subtitle?: string | null;
  image?: PictureSource | null;
  /** Rendered over the picture, and pressed with the card. */
  overlay?: ReactNode;
  /** The width of the slot that the card fills, margins included. */
  width: number;
  onPress(uuid: string): void;
  /** The footer also needs `bookmark`. */
  showFooter?: boolean;
  /**
   * Its presence doesn't mean that the item is bookmarked; `isBookmarked` tells that. The id is
   * handed to both the add and the remove callback.
   */
  bookmark?: { id: string } | null;
  isBookmarked?: boolean;
  onAddBookmark?(bookmarkId: string, uuid: string): void;
  onRemoveBookmark?(bookmarkId: string, uuid: string): void;
  onPressShare?(): void;
  /** Grays the card out and disables its footer. The card itself can still be pressed. */
  isUnavailable?: boolean;
  cardStyle?: StyleProp<ViewStyle>;
  /** Used only without the DARK_MODE flag; with it, the theme decides. */
  imageBackgroundColor?: string;
}

const { cardSpacing, cardBorderRadius } = Metrics;

/** A card must be so wide for a title's longest word at the usual text size. */
const widthOfWord = 110;

/**
 * All sizes follow from `width`: the margins come off first, and the picture is 0.8 times as high
 * as what remains, so a card 140 wide has a picture 112 high. The title may grow with the user's
 * text size up to `cardWidth / widthOfWord`, but the limit never falls below 1: a card 165 wide
 * allows 1.5 times, one 100 wide allows no growth.
 */
export function MiniCard(props: MiniCardProps) {
  const { uuid, title, subtitle, width, onPress, showFooter, bookmark, isUnavailable, cardStyle } = props;
  const frame = useThemedStyles(cardFrameStyles);
  const styles = useThemedStyles(createStyles);
  const limitLines = useLineLimit();
  // Takes off the left and right margins that `styles.frame` sets. A width in `cardStyle` would
  // win over this one, as it comes later in the style array, but the picture's height and the
  // title's limit would still follow this value.
  const cardWidth = Math.floor(width - 2 * cardSpacing);
  // Without both props this is falsy: nothing is rendered below the card's button, and the frame
  // itself gets `grow` instead.
  const footer = showFooter && bookmark && <Footer {...props} bookmarkId={bookmark.id} />;
  const greyed = isUnavailable && styles.unavailableText;
  return (
    <View style={[frame.container, styles.frame, !footer && styles.grow, { width: cardWidth }, cardStyle]}>
      {/* The footer is a sibling: screen readers miss a button inside another button. */}
      <TouchableOpacity accessibilityRole="button" onPress={() => onPress(uuid)} style={styles.grow}>
        <Picture {...props} height={Math.floor(0.8 * cardWidth)} />
        <View style={styles.texts}>
          <Text
            maxFontSizeMultiplier={Math.max(1, cardWidth / widthOfWord)}
            numberOfLines={limitLines(2)}
            style={[styles.title, greyed]}
          >
            {title}
          </Text>
          {!!subtitle && (
            <Text numberOfLines={limitLines(1)} style={[styles.subtitle, greyed]}>
              {subtitle}
            </Text>
          )}
        </View>
      </TouchableOpacity>
      {footer}
    </View>
  );
}

/**
 * Later children lie on top: first the picture, then the overlay, then the veil, which therefore
 * grays out the overlay as well.
 */
function Picture({
  uuid,
  image,
  overlay,
  height,
  isUnavailable,
  imageBackgroundColor,
}: MiniCardProps & { height: number }) {
  const styles = useThemedStyles(createStyles);
  const backgroundColor = roleOr(useTheme().themeColors.primary.background, imageBackgroundColor);
  // The height decides which rendition of the placeholder is used. It stands in for an item
  // without a picture, and is also shown while a real one loads.
  const placeholder = placeholderImages.getImageDefaultSourceFromApp(height);
  return (
    <View style={[styles.picture, { backgroundColor }]}>
      <CachedPicture
        source={image ?? placeholder}
        placeholder={placeholder}
        recyclingKey={uuid}
        style={{ height }}
      />
      {overlay}
      {isUnavailable && <View style={[StyleSheet.absoluteFill, styles.veil]} />}
    </View>
  );
}

/**
 * Takes `bookmarkId` as a plain string because `MiniCard` renders the footer only after it has
 * found a bookmark, so there is no null to handle here.
 */
function Footer({
  uuid,
  bookmarkId,
  isBookmarked,
  onAddBookmark,
  onRemoveBookmark,
  onPressShare,
  isUnavailable,
}: MiniCardProps & { bookmarkId: string }) {
  const styles = useThemedStyles(createStyles);
  // A missing `isBookmarked` counts as not bookmarked. The card keeps no state of its own: after a
  // press the button changes only when the owner passes another `isBookmarked`. Without the
  // matching callback a press does nothing.
  const toggle = isBookmarked ? onRemoveBookmark : onAddBookmark;
  return (
    <View style={styles.footer}>
      <BookmarkButtonSmall
        disabled={isUnavailable}
        isBookmarked={isBookmarked}
        onPress={() => toggle?.(bookmarkId, uuid)}
      />
      <ShareButton
        disabled={isUnavailable}
        iconStyle={styles.shareIcon}
        labelStyle={styles.shareLabel}
        onPress={() => onPressShare?.()}
        tintColor={isUnavailable ? Colors.GREY_DARK_100 : undefined}
      />
    </View>
  );
}

/**
 * `frame` must follow `cardFrameStyles`' container in the style array: its horizontal margin
 * replaces the wider or narrower one there, and `cardWidth` is computed from `cardSpacing`.
 * Likewise `unavailableText` has to come after `title` and `subtitle` to replace their colors. The
 * footer wraps, so that its second button moves to a new line when both don't fit side by side.
 */
const createStyles = ({ isDarkMode, themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    frame: { marginHorizontal: cardSpacing, backgroundColor: background.card },
    grow: { flexGrow: 1 },
    picture: {
      overflow: 'hidden',
      borderTopLeftRadius: cardBorderRadius,
      borderTopRightRadius: cardBorderRadius,
    },
    veil: { backgroundColor: Colors.GREY_DARK_200, opacity: 0.8 },
    texts: { padding: 10 },
    title: {
      ...getFontStyleForWeight(Fonts.weight.semibold),
      fontSize: Fonts.size.small,
      lineHeight: 18,
      color: text.primary,
    },
    subtitle: { fontSize: Fonts.size.smallest, lineHeight: 18, color: text.secondary },
    unavailableText: { color: isDarkMode ? Colors.GREY_DARK_200 : Colors.GREY_LIGHT_200 },
    footer: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: 7,
      paddingTop: 5,
      paddingBottom: 10,
    },
    shareIcon: { width: 12, height: 10 },
    shareLabel: { marginLeft: 4 },
  });
