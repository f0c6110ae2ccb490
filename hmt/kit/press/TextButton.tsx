// A label that can be pressed.
import { memo } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { getDisabledOpacity } from '@/hmt/core/host/theme';
import type { IconName } from '@/hmt/kit/primitives/KitIcon';
import { KitText } from '@/hmt/kit/primitives/KitText';
import type { ColorValue } from '@/hmt/kit/style/families';
import type { TextType } from '@/hmt/kit/style/textStyles';
import { toTitleCase } from '@/lib/toTitleCase';
import { IconButton } from './IconButton';
import { Touchable, type TouchableProps } from './Touchable';

export type TextTransform = 'titlecase' | 'uppercase' | 'none';

export interface TextButtonProps extends TouchableProps {
  text: string;
  textType?: TextType;
  textTransform?: TextTransform;
  textColor?: ColorValue;
  /** In the primary color instead of white. */
  secondary?: boolean;
  /** Before the label. */
  icon?: IconName;
  iconDiameter?: number;
}

function transformText(text: string, transform: TextTransform): string {
  if (transform === 'titlecase') return toTitleCase(text);
  return transform === 'uppercase' ? text.toUpperCase() : text;
}

export const TextButton = memo(function TextButton({
  text,
  textType = 'text7',
  textTransform = 'titlecase',
  secondary = false,
  textColor = secondary ? Color.primary : Color.white,
  icon,
  iconDiameter,
  disabled,
  testID,
  ...touchable
}: TextButtonProps) {
  return (
    <Touchable
      activeType="opacity"
      center
      disabled={disabled}
      horizontal
      opacity={getDisabledOpacity(disabled)}
      padding="sm"
      testID={testID}
      {...touchable}
    >
      {icon && (
        <IconButton
          name={icon}
          diameter={iconDiameter}
          fill={textColor}
          touchableProps={{ marginRight: 'xs' }}
        />
      )}
      <KitText align="center" color={textColor} testID={testID && `${testID}Text`} type={textType}>
        {transformText(text, textTransform)}
      </KitText>
    </Touchable>
  );
});
