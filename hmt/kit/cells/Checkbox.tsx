import { memo } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Touchable, type TouchableProps } from '@/hmt/kit/press/Touchable';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';

interface Props extends Omit<TouchableProps, 'onPress' | 'children'> {
  selected: boolean;
  /** Gets the new value. Without it the box only shows its state. */
  onPress?: (selected: boolean) => void;
  diameter?: number;
  /** A spinner in place of the box. */
  pending?: boolean;
  label?: string;
  /** The check mark in the primary color. */
  invertIconFill?: boolean;
}

export const Checkbox = memo(function Checkbox({
  selected,
  onPress,
  diameter = 18,
  disabled = false,
  pending = false,
  label,
  invertIconFill = false,
  testID = '',
  ...touchable
}: Props) {
  return (
    <Touchable
      accessibilityLabel={label}
      alignItems="center"
      aria-busy={pending || undefined}
      disabled={disabled || pending}
      horizontal
      onPress={onPress && (() => onPress(!selected))}
      testID={testID}
      // Otherwise the row around it is the control.
      {...(onPress && { accessibilityRole: 'checkbox', 'aria-checked': selected })}
      {...touchable}
    >
      {pending ? (
        <LoadingIndicator testID={`${testID}Loading`} variant="inline" />
      ) : (
        <Box
          backgroundColor={selected ? Color.primaryBackground : Color.transparent}
          borderColor={selected ? Color.primaryBackground : Color.greyDark100}
          borderRadius={2}
          borderWidth={2}
          center
          height={diameter}
          opacity={disabled ? 0.5 : 1}
          testID={`${testID}Box`}
          width={diameter}
        >
          {/* Never removed: that would lay out the whole screen again, with all of its rows. */}
          <IconButton
            diameter={diameter * (7 / 8)}
            fill={invertIconFill ? Color.primary : Color.white}
            name="Check"
            style={selected ? undefined : styles.transparent}
            testID={`${testID}Checkbox`}
          />
        </Box>
      )}
      {label && (
        <Box marginLeft={10} style={styles.shrinking}>
          <KitText type="text85">{label}</KitText>
        </Box>
      )}
    </Touchable>
  );
});

const styles = { shrinking: { flexShrink: 1 }, transparent: { opacity: 0 } };
