// A small rounded button of a filter bar.
import { StyleSheet } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { useIsDarkMode } from '@/hmt/core/host/theme';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Touchable, type TouchableProps } from '@/hmt/kit/press/Touchable';
import type { IconName } from '@/hmt/kit/primitives/KitIcon';
import { KitText } from '@/hmt/kit/primitives/KitText';

interface Props {
  label: string;
  onPress: TouchableProps['onPress'];
  isSelected?: boolean;
  /** It is switched on and off, rather than opening something. */
  isSwitch?: boolean;
  leftIcon?: IconName;
  rightIcon?: IconName;
  testID?: string;
}

const HEIGHT = 32;
/** Leaves room for the start of the next pill on a small phone. */
const MAX_WIDTH = 260;

export function Pill({
  label,
  onPress,
  isSelected = false,
  isSwitch = false,
  leftIcon,
  rightIcon,
  testID,
}: Props) {
  const ink = isSelected ? Color.white : Color.primary;
  const ownBackground = useIsDarkMode() ? Color.cardBackground : Color.background;
  return (
    <Touchable
      {...(isSwitch && { accessibilityRole: 'switch', 'aria-checked': isSelected })}
      activeType="opacity"
      alignSelf="flex-start"
      backgroundColor={isSelected ? Color.primaryBackground : ownBackground}
      borderRadius={HEIGHT / 2}
      center
      height={HEIGHT}
      horizontal
      marginRight="sm"
      maxWidth={MAX_WIDTH}
      onPress={onPress}
      paddingHorizontal
      testID={testID}
    >
      {leftIcon && (
        <IconButton diameter={16} fill={ink} name={leftIcon} touchableProps={{ marginRight: 'xs' }} />
      )}
      <KitText color={ink} numberOfLines={1} style={styles.label} type="text10">
        {label}
      </KitText>
      {rightIcon && (
        <IconButton diameter={16} fill={ink} name={rightIcon} touchableProps={{ marginLeft: 'xs' }} />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({ label: { flexShrink: 1 } });
