// A row in a list of audio items, which shows whether its item is playing.
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { roleOr } from '@/app/design/basics/roleOr';
import { getPrimaryColor, getSeparatorColor } from '@/app/design/church/colors';
import type { Settings } from '@/app/design/church/settings';
import { AssetIcon } from '@/app/design/icons/AssetIcon';
import { Icon } from '@/app/design/icons/Icon';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import { RowChevron } from '@/app/design/lists/RowChevron';
import { TouchableOpacity } from '@/app/design/lists/touchables';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { getCustomFontStyle, getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';

/**
 * The outer size is also the side of the box that holds the circles, and half of it is the corner
 * radius of all three. That is enough to make the smaller ones round too, so the outer one must
 * stay the largest.
 */
export const dotPlayingOuterSize = 30;
export const dotPlayingMiddleSize = 16;
export const dotPlayingInnerSize = 8;

/**
 * Read once when the module loads, so a later change of either flag doesn't reach the rows.
 */
const hasRefreshedChevron = featureFlags.DARK_MODE() && featureFlags.APP_UI_REFRESH();

export interface AudioListItemProps {
  uuid: string;
  title?: string | null;
  /** Already formatted. */
  duration?: string | null;
  /**
   * Swaps the small dot for the large one, colors the texts and hides the chevron. The row can
   * still be pressed.
   */
  playing?: boolean;
  /** The first row also has a separator above it. */
  first?: boolean;
  /**
   * Blocks presses and hides the chevron, but leaves the texts as they are.
   */
  disable?: boolean;
  settings: Settings;
  onPress(uuid: string): void;
}

/**
 * Each row draws the line below itself and only the first also draws one above, so five rows have
 * six lines and neighbors never double theirs. Screen readers get one label for the row, such as
 * `A song, 3:15, playing`, with missing parts left out.
 */
export function AudioListItem({
  uuid,
  title,
  duration,
  playing,
  first,
  disable,
  settings,
  onPress,
}: AudioListItemProps) {
  const styles = useThemedStyles(createStyles);
  const { primary, background } = useTheme().themeColors;
  const primaryColor = roleOr(primary.default, getPrimaryColor(settings));
  const limitLines = useLineLimit();
  // Shared by the line above the first row and the one below every row, so that the two look the
  // same.
  const separator = [
    styles.separator,
    { backgroundColor: roleOr(background.separator, getSeparatorColor(settings)) },
  ];
  // Placed after the title's and the duration's own styles, so that the primary color replaces
  // theirs while the item plays. A false entry in a style array is ignored.
  const text = [getCustomFontStyle(settings), playing && { color: primaryColor }];
  return (
    <View>
      {first && <View style={separator} />}
      <TouchableOpacity
        accessibilityLabel={[title, duration, playing && 'playing'].filter(Boolean).join(', ')}
        accessibilityRole="button"
        disabled={disable}
        onPress={() => onPress(uuid)}
        style={styles.row}
      >
        {playing ? (
          <PlayingDots color={primaryColor} />
        ) : (
          <Icon name="custom-circle" filled size={6} style={styles.dot} />
        )}
        <Text numberOfLines={limitLines(2)} style={[styles.title, text]}>
          {title}
        </Text>
        {!!duration && <Text style={[styles.duration, text]}>{duration}</Text>}
        {!disable &&
          !playing &&
          (hasRefreshedChevron ? (
            <RowChevron />
          ) : (
            <AssetIcon name="row-indicator" style={styles.indicator} />
          ))}
      </TouchableOpacity>
      <View style={separator} />
    </View>
  );
}

/**
 * Ordered from large to small, because later views are drawn over earlier ones: the solid dot has
 * to end up on top of its two faint rings. The size is also the React key, so no two may be equal.
 */
const circles = [
  { size: dotPlayingOuterSize, opacity: 0.05 },
  { size: dotPlayingMiddleSize, opacity: 0.15 },
  { size: dotPlayingInnerSize, opacity: 1 },
];

/**
 * The circles are positioned absolutely and have no offsets, so the box's centering puts them all
 * on the same middle point.
 */
function PlayingDots({ color }: { color: string }) {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.playingDots}>
      {circles.map(({ size, opacity }) => (
        <View
          key={size}
          style={[styles.circle, { width: size, height: size, opacity, backgroundColor: color }]}
        />
      ))}
    </View>
  );
}

/**
 * The negative margin lets the playing dot's box reach into the row's padding: its middle is at
 * -11 + 15 = 4 from the padding's edge, close to the 3 of the plain dot of size 6. A change to the
 * outer size needs another margin to keep the two aligned. The title takes all the width that is
 * left, which pushes duration and chevron to the end of the row.
 */
const createStyles = ({ themeColors: { text, image } }: Theme) =>
  StyleSheet.create({
    // A minimum height, so that the row grows with large text.
    row: { minHeight: 59, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 15 },
    separator: { height: 1, marginLeft: 15 },
    dot: { marginRight: 14, color: text.tertiary },
    playingDots: {
      width: dotPlayingOuterSize,
      height: dotPlayingOuterSize,
      marginLeft: -11,
      marginRight: 15,
      alignItems: 'center',
      justifyContent: 'center',
    },
    circle: { position: 'absolute', borderRadius: dotPlayingOuterSize / 2 },
    title: {
      ...getFontStyleForWeight(Fonts.weight.semibold),
      flex: 1,
      fontSize: Fonts.size.normal,
      color: text.primary,
    },
    duration: { paddingHorizontal: 15, fontSize: Fonts.size.smaller, color: text.secondary },
    indicator: { color: image.rowIndicator },
  });
