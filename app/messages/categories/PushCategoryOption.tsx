import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { optionCardStyles } from '@/app/design/forms/optionCardStyles';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import { TouchableOpacity } from '@/app/design/lists/touchables';
import type { Theme } from '@/app/design/theme/theme';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { getShadow } from '@/app/design/tokens/shadows';
import { DeviceUtil } from '@/platform/device';
import { Text } from '@/platform/ui/text';

interface Props {
  name: string | null;
  /** The user wants it. */
  showCheck: boolean;
  /** It comes whether the user wants it or not. */
  subscribedByDefault: boolean;
  onPress(): void;
  appPrimaryColor: string;
}

const isRefreshed = featureFlags.APP_UI_REFRESH();
const fadedOpacity = DeviceUtil.os === 'ios' ? 0.75 : 0.45;

/** A selectable push category, shown during onboarding. */
export function PushCategoryOption({
  name,
  showCheck,
  subscribedByDefault,
  onPress,
  appPrimaryColor,
}: Props) {
  const card = useThemedStyles(optionCardStyles);
  const styles = useThemedStyles(pushCategoryOptionStyles);
  const limitLines = useLineLimit();
  const { isDarkMode } = useTheme();
  const isChecked = showCheck || subscribedByDefault;
  const faded = subscribedByDefault && styles.faded;
  return (
    <TouchableOpacity
      accessibilityLabel={name ?? ''}
      accessibilityRole="checkbox"
      aria-checked={isChecked}
      aria-disabled={subscribedByDefault}
      disabled={subscribedByDefault}
      onPress={onPress}
      style={[
        isRefreshed ? [card.cardContainer, getShadow(isDarkMode)] : card.cardContainerLegacy,
        subscribedByDefault && styles.fixed,
      ]}
      testID="pushCategoryOption"
    >
      <View style={card.checkContainer}>
        {isChecked ? (
          <Icon name="ui-tick" iconType={IconType.UI} size={16} style={[{ color: appPrimaryColor }, faded]} />
        ) : (
          <View style={styles.emptyBox} />
        )}
      </View>
      <View style={[card.cardTextContainer, styles.name]}>
        <Text
          numberOfLines={limitLines(1)}
          style={[isRefreshed ? card.cardNameText : card.cardNameTextLegacy, faded]}
        >
          {name}
        </Text>
      </View>
    </TouchableOpacity>
  );
}

const pushCategoryOptionStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    fixed: {
      borderWidth: 1,
      borderColor: background.separator,
      elevation: 0,
      shadowOpacity: 0,
    },
    faded: { opacity: fadedOpacity },
    emptyBox: {
      width: 16,
      height: 16,
      borderWidth: 1,
      borderRadius: 2,
      borderColor: text.quaternary,
    },
    name: { paddingLeft: 0, paddingRight: 16 },
  });
