// The middle of a card: date box, texts, bookmark button and call to action.
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { Datebox } from '@/app/design/labels/Datebox';
import type { Timeframe } from '@/app/design/labels/timeframe';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import type { BookmarkInputs } from '@/app/giving/bookmarks/bookmarkInputs';
import { Text } from '@/platform/ui/text';
import { CardActionButton } from './CardActionButton';
import { CardBookmarkButton } from './CardBookmarkButton';
import { CardTitle } from './CardTitle';
import { CategoryLabel } from './CategoryLabel';
import { CardType } from './cardProps';
import { PressBackdrop } from './PressBackdrop';
import { TextsButton } from './TextsButton';

/**
 * All of it is optional, because a part without a value is simply left out. `toBodyProps` fills
 * most of it, while `DefaultCard` adds `label` and `onPressLabel` from the footer's props.
 */
export interface BodyProps {
  cardType?: string;
  title?: string | null;
  subtitle?: string | null;
  description?: string | null;
  location?: string;
  date?: string;
  timeframe?: Timeframe | null;
  featured?: boolean;
  actionButtonText?: string;
  actionButtonBgColor?: string;
  showBookmark?: boolean;
  applicationUuid?: string;
  bookmarkInputs?: BookmarkInputs | null;
  /** The category, which only the refreshed look shows here. */
  label?: string;
  /**
   * Only passed on to the category label, so it has no effect without `label` or outside the
   * refreshed look.
   */
  showCalendar?: boolean;
  onPressLabel?: () => void;
  onPressCard?: () => void;
  onPressActionButton?: () => void;
}

/**
 * The backdrop is rendered first and so lies under the rest, catching presses on the padding and
 * gaps. The texts have their own press area with the same handler, while the category, bookmark
 * and action buttons take their presses themselves.
 */
export function Body(props: BodyProps) {
  const { cardType, timeframe, label, actionButtonText, bookmarkInputs, onPressCard } = props;
  const styles = useThemedStyles(createStyles);
  // Needs both the flag and the inputs. `Texts` gets the outcome instead of the raw flag, so the
  // title makes room only when the button is really there.
  const bookmark = props.showBookmark ? bookmarkInputs : null;
  return (
    <View style={styles.body}>
      <PressBackdrop onPress={onPressCard} />
      {cardType === CardType.EVENT && !!timeframe && (
        <View style={styles.datebox}>
          <Datebox timeframe={timeframe} />
        </View>
      )}
      <View style={styles.column}>
        {featureFlags.APP_UI_REFRESH() && !!label && (
          <CategoryLabel
            label={label}
            showCalendar={props.showCalendar}
            onPress={props.onPressLabel}
            style={styles.category}
            textStyle={styles.categoryText}
          />
        )}
        <TextsButton onPress={onPressCard}>
          <Texts {...props} showBookmark={!!bookmark} />
        </TextsButton>
        {!!bookmark && (
          <View style={styles.bookmark}>
            <CardBookmarkButton applicationUuid={props.applicationUuid} inputs={bookmark} />
          </View>
        )}
        {!!actionButtonText && (
          <CardActionButton
            label={actionButtonText}
            backgroundColor={props.actionButtonBgColor}
            containerStyle={styles.action}
            onPress={props.onPressActionButton}
          />
        )}
      </View>
    </View>
  );
}

/**
 * Renders the texts from top to bottom and skips the empty ones, except the title, which is
 * rendered even when empty. It returns a fragment, so the texts become direct children of the
 * press area around them.
 */
function Texts({
  cardType,
  title,
  subtitle,
  description,
  location,
  date,
  featured,
  actionButtonBgColor,
  showBookmark,
}: BodyProps) {
  const styles = useThemedStyles(createStyles);
  const limitLines = useLineLimit();
  // An intro card swaps the subtitle for a short colored rule, centers its title and description,
  // and gets the large description even when it is not featured.
  const isIntro = cardType === CardType.INTRO;
  // Limits for the description only, with a separate one for special cards. The title and subtitle
  // get theirs from `limitLines`.
  const lineLimits = Metrics.cardSummaryMaxLineNumber;
  return (
    <>
      <CardTitle style={[isIntro ? styles.introTitle : styles.title, showBookmark && styles.besideBookmark]}>
        {title ?? ''}
      </CardTitle>
      {isIntro && <View style={[styles.rule, { backgroundColor: actionButtonBgColor }]} />}
      {!isIntro && !!subtitle && (
        <Text numberOfLines={limitLines(1)} style={styles.subtitle}>
          {subtitle}
        </Text>
      )}
      {!!description && (
        <Text
          numberOfLines={cardType === CardType.SPECIAL ? lineLimits.special : lineLimits.default}
          style={[
            styles.description,
            (featured || isIntro) && styles.largeDescription,
            isIntro && styles.introDescription,
          ]}
        >
          {description}
        </Text>
      )}
      {!!location && <Text style={styles.detail}>{location}</Text>}
      {!!date && <Text style={styles.detail}>{date}</Text>}
    </>
  );
}

/**
 * Used by both `Body` and `Texts`. The flags are read when the styles are created, not when the
 * module loads, so they should be settled by the time the first card renders.
 */
function createStyles({ themeColors: { text } }: Theme) {
  const isRefreshed = featureFlags.APP_UI_REFRESH();
  const { primary, secondary, tertiary } = text;
  // Needed twice: as a style for featured and intro cards, and merged into `description` in the
  // refreshed look. There the description is large on every card, so being featured no longer
  // changes its size.
  const largeDescription = { fontSize: Fonts.size.normal, lineHeight: 23 };
  // `pointerEvents` lets touches through the date box and the empty parts of the column to the
  // backdrop, and without it those areas would not respond. The bookmark is positioned absolutely
  // and takes no space, so `besideBookmark` keeps the title clear of it. The button sticks out 8
  // to the right, hence the 8 taken off: a button size of 44 would need a margin of 36.
  return StyleSheet.create({
    body: {
      flexDirection: 'row',
      padding: 20,
      backgroundColor: featureFlags.DARK_MODE() ? undefined : Colors.WHITE,
    },
    datebox: { marginRight: 15, pointerEvents: 'none' },
    column: { flex: 1, pointerEvents: 'box-none' },
    // Above the texts, whose touch area reaches over it.
    category: { alignSelf: 'flex-start', maxWidth: '85%', marginBottom: 6, zIndex: 1 },
    categoryText: { fontSize: Fonts.size.smallest, fontWeight: Fonts.weight.semibold },
    bookmark: { position: 'absolute', top: isRefreshed ? 4 : -8, right: -8, zIndex: 1 },
    besideBookmark: { marginRight: Metrics.buttonSize - 8 },
    title: isRefreshed
      ? { color: primary, fontSize: Fonts.size.extraLarger, fontWeight: Fonts.weight.bold }
      : { color: primary, fontSize: Fonts.size.larger, fontWeight: Fonts.weight.light },
    introTitle: {
      color: primary,
      fontSize: Fonts.size.largest,
      fontWeight: Fonts.weight.light,
      textAlign: 'center',
    },
    rule: { alignSelf: 'center', width: 40, height: 3, marginVertical: 20 },
    subtitle: { marginTop: 4, color: tertiary, fontSize: Fonts.size.small },
    description: {
      marginTop: 10,
      color: secondary,
      ...(isRefreshed ? largeDescription : { fontSize: Fonts.size.small, lineHeight: 20 }),
    },
    largeDescription,
    introDescription: { marginTop: 0, textAlign: 'center' },
    detail: { marginTop: 10, color: tertiary, fontSize: Fonts.size.small, lineHeight: 20 },
    action: { marginBottom: 10 },
  });
}
