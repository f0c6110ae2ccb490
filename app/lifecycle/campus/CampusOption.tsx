/*
 * Draws one campus as a card to choose from, with a tick on the chosen one. It keeps no state: the
 * parent says through showCheck whether the card is chosen and hears of a tap through onPress, so
 * it is the parent that keeps two cards from being ticked at once. A feature flag picks between
 * the refreshed and the legacy look, while the content and the radio role are the same in both.
 */
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { roleOr } from '@/app/design/basics/roleOr';
import { optionCardStyles } from '@/app/design/forms/optionCardStyles';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import { TouchableOpacity } from '@/app/design/lists/touchables';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { getShadow } from '@/app/design/tokens/shadows';
import { Text } from '@/platform/ui/text';
import { LIST_MARGIN_HORIZONTAL } from './onboardingStepStyles';

interface Props {
  /** Its place in the list. */
  index: number;
  /**
   * May be null: the accessibility label then consists of the description alone, without a stray
   * comma.
   */
  name: string | null;
  /**
   * Null, undefined and an empty string all leave out the second line.
   */
  description?: string | null;
  /** It is the chosen one. */
  showCheck: boolean;
  onPress(): void;
  appPrimaryColor: string;
}

/**
 * Read once, when the module loads, so a later change of the flag has no effect until the app
 * restarts.
 */
const isRefreshed = featureFlags.APP_UI_REFRESH();

export function CampusOption({ index, name, description, showCheck, onPress, appPrimaryColor }: Props) {
  const card = useThemedStyles(optionCardStyles);
  const styles = useThemedStyles(campusOptionStyles);
  const limitLines = useLineLimit();
  const { isDarkMode } = useTheme();
  return (
    <TouchableOpacity
      accessibilityLabel={[name, description].filter(Boolean).join(', ')}
      accessibilityRole="radio"
      aria-checked={showCheck}
      onPress={onPress}
      style={
        isRefreshed ? [card.cardContainer, styles.container, getShadow(isDarkMode)] : card.cardContainerLegacy
      }
      testID={`campusOption${index}`}
    >
      <View style={card.cardTextContainer}>
        <Text numberOfLines={limitLines(1)} style={isRefreshed ? card.cardNameText : card.cardNameTextLegacy}>
          {name}
        </Text>
        {!!description && (
          <Text numberOfLines={limitLines(1)} style={styles.description}>
            {description}
          </Text>
        )}
      </View>
      <View style={card.checkContainer}>
        {showCheck && (
          <Icon name="ui-tick" iconType={IconType.UI} size={16} style={{ color: appPrimaryColor }} />
        )}
      </View>
    </TouchableOpacity>
  );
}

/**
 * The container margin applies to the refreshed card only; the description style serves both
 * looks.
 */
const campusOptionStyles = ({ themeColors: { text } }: Theme) =>
  StyleSheet.create({
    container: { marginHorizontal: LIST_MARGIN_HORIZONTAL },
    description: { marginTop: 2, fontSize: Fonts.size.small, color: roleOr(text.tertiary, Colors.GREY) },
  });
