// A square button with an icon, a label below it and a count at its corner.
import { Color } from '@/hmt/core/host/colors';
import { getDisabledOpacity, useColorSchemeValue } from '@/hmt/core/host/theme';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Touchable, type TouchableProps } from '@/hmt/kit/press/Touchable';
import { Box } from '@/hmt/kit/primitives/Box';
import type { IconName } from '@/hmt/kit/primitives/KitIcon';
import { KitText } from '@/hmt/kit/primitives/KitText';

interface Props {
  iconName: IconName;
  iconSize?: number;
  label?: string;
  onPress: TouchableProps['onPress'];
  disabled?: boolean;
  /** 0 is not shown. */
  badgeCount?: number;
  /** A higher count is shown as this one and "+". */
  badgeCountCeiling?: number;
  testID?: string;
}

export function IconTile({
  iconName,
  iconSize = 18,
  label,
  onPress,
  disabled = false,
  badgeCount = 0,
  badgeCountCeiling = 9,
  testID = '',
}: Props) {
  const background = useColorSchemeValue(Color.greyLight500, Color.greyDark300);
  const count = badgeCount > badgeCountCeiling ? `${badgeCountCeiling}+` : String(badgeCount);
  return (
    <Touchable
      accessibilityLabel={[label, badgeCount > 0 && count].filter(Boolean).join(', ') || undefined}
      activeType="opacity"
      disabled={disabled}
      flex
      onPress={onPress}
      opacity={getDisabledOpacity(disabled)}
      testID={testID}
    >
      <Box backgroundColor={background} border borderRadius={8} center height={48}>
        <IconButton diameter={iconSize} fill={Color.primary} name={iconName} testID={`${testID}Icon`} />
      </Box>
      {badgeCount > 0 && (
        <Box backgroundColor={Color.red} center circularDiameter={24} position="absolute" right={0} top={-4}>
          <KitText color={Color.white} testID={`${testID}BadgeCount`} type="alt2">
            {count}
          </KitText>
        </Box>
      )}
      {label && (
        <KitText align="center" marginTop="xs" testID={`${testID}Text`} type="text12">
          {label}
        </KitText>
      )}
    </Touchable>
  );
}
