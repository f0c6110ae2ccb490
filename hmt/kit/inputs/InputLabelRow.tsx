// A row with a label and its value.
import { Color } from '@/hmt/core/host/colors';
import { Cell, type CellProps } from '@/hmt/kit/cells/Cell';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import type { ColorValue } from '@/hmt/kit/style/families';
import type { TextType } from '@/hmt/kit/style/textStyles';
import { RequiredMark } from './InputCaption';

interface Props extends Omit<CellProps, 'text' | 'rightText' | 'rightTextColor' | 'rightTextType'> {
  /** The label. */
  leftText: string;
  leftTextColor?: ColorValue;
  leftTextType?: TextType;
  /** The value. */
  rightText?: string;
  rightTextColor?: ColorValue;
  rightTextType?: TextType;
  isRequired?: boolean;
}

export function InputLabelRow({
  leftText,
  leftTextColor = Color.primaryText,
  leftTextType = 'text85',
  rightTextColor = Color.secondaryText,
  rightTextType = 'text85',
  isRequired = false,
  ...cell
}: Props) {
  const label = isRequired ? (
    <Box horizontal>
      <KitText color={leftTextColor} type={leftTextType}>
        {leftText}
      </KitText>
      <RequiredMark />
    </Box>
  ) : (
    leftText
  );
  return (
    <Cell
      rightTextColor={rightTextColor}
      rightTextType={rightTextType}
      size="sm"
      text={label}
      textColor={leftTextColor}
      textType={leftTextType}
      {...cell}
    />
  );
}
