// A popup's panel. In a short window the text scrolls and the buttons stay visible.
import { ScrollView, StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { CircleMask } from '@/app/design/basics/CircleMask';
import { roleOr } from '@/app/design/basics/roleOr';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Text } from '@/platform/ui/text';
import { PopupButtons } from './PopupButtons';
import { PopupText } from './PopupText';
import type { PopupButton, PopupMessage } from './popupMessage';

/**
 * What a popup can show. Only `buttons` is required. The icon and circle fields are handed on to
 * `PopupIcon`, while `header` and `messages` also give `PopupFrame` its accessible name.
 */
export interface PopupContentProps {
  buttons: PopupButton[];
  header?: string;
  icon?: string;
  iconType?: IconType;
  iconColor?: string;
  /**
   * Falls back to 50 inside the circle and to 90 without it; 0 counts as missing too.
   */
  iconSize?: number;
  messages?: PopupMessage[];
  /** Around the icon. */
  showCircle?: boolean;
  /**
   * Read only where EDA_PHASE_1 is on; if it is missing there, the circle takes the theme's
   * primary background.
   */
  circleBackgroundColor?: string;
  /** The circle's color where EDA_PHASE_1 is off. */
  circleBGColor?: string;
  /** The buttons are side by side. */
  isHorizontal?: boolean;
}

/**
 * `look` gathers the props not named here, so a new field in `PopupContentProps` ends up in
 * `PopupIcon` unless it is taken out here and in `IconProps`. An empty header or icon counts as
 * absent, whereas an empty `messages` array still renders `PopupText`.
 */
export function PopupContent({ buttons, header, icon, messages, isHorizontal, ...look }: PopupContentProps) {
  const styles = useThemedStyles(popupContentStyles);
  return (
    <View style={styles.container}>
      <ScrollView
        alwaysBounceVertical={false}
        style={styles.scroll}
        contentContainerStyle={[styles.body, !!icon && styles.bodyWithIcon]}
      >
        <PopupIcon {...look} icon={icon} />
        {!!header && (
          <Text role="heading" aria-level={2} style={[styles.header, !!icon && styles.headerBelowIcon]}>
            {header}
          </Text>
        )}
        {messages && <PopupText messages={messages} />}
      </ScrollView>
      <PopupButtons buttons={buttons} isHorizontal={isHorizontal} />
    </View>
  );
}

type IconProps = Omit<PopupContentProps, 'buttons' | 'header' | 'messages' | 'isHorizontal'>;

/**
 * Evaluated once, when the module loads, so a later change of the flag has no effect here.
 */
const isCurrent = featureFlags.EDA_PHASE_1();

/**
 * Draws the icon in a circle or bare. The circle is the default and is rendered even without an
 * icon, so a popup that wants neither must pass `showCircle={false}`.
 */
function PopupIcon({
  icon,
  iconType = IconType.UI,
  iconColor = Colors.WHITE,
  iconSize,
  showCircle = true,
  circleBackgroundColor,
  circleBGColor,
}: IconProps) {
  const { primary } = useTheme().themeColors;
  // With the flag off, the caller's `iconType` is ignored.
  const type = isCurrent ? iconType : IconType.UI;
  if (showCircle) {
    // With the flag on, the caller's color goes before the theme's. With it off,
    // `circleBackgroundColor` is ignored and `roleOr` gets the theme's color together with
    // `circleBGColor`.
    const color = isCurrent
      ? (circleBackgroundColor ?? primary.background)
      : roleOr(primary.background, circleBGColor);
    return (
      <CircleMask
        circleSize={90}
        color={color}
        icon={icon}
        iconColor={iconColor}
        iconType={type}
        size={iconSize || 50}
      />
    );
  }
  // With neither circle nor icon nothing is rendered, as in the confirmations that have only a
  // header.
  return icon ? (
    <Icon name={icon} iconType={type} size={iconSize || 90} style={{ color: iconColor }} />
  ) : null;
}

/** Also for popups that build a panel of their own: they take its `container`. */
export const popupContentStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    /** As wide as the window but for 20 points on each side, and no higher than its parent. */
    container: {
      alignSelf: 'stretch',
      alignItems: 'center',
      flexShrink: 1,
      marginHorizontal: 20,
      borderRadius: 5,
      backgroundColor: background.card,
    },
    scroll: { alignSelf: 'stretch', flexGrow: 0 },
    body: { alignItems: 'center', paddingTop: 30, paddingHorizontal: 25, paddingBottom: 30 },
    bodyWithIcon: { paddingTop: 50 },
    header: {
      textAlign: 'center',
      fontSize: Fonts.size.larger,
      ...getFontStyleForWeight(Fonts.weight.semibold),
      color: roleOr(text.primary, undefined),
    },
    headerBelowIcon: { marginTop: 30 },
  });
