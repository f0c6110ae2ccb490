// A row with a label and its value.
import { Color } from '@/hmt/core/host/colors';
import { Cell, type CellProps } from '@/hmt/kit/cells/Cell';
import { getCellSize } from '@/hmt/kit/cells/cellSizes';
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
      minHeight={getCellSize('sm')}
      paddingVertical="sm"
      rightTextColor={rightTextColor}
      rightTextType={rightTextType}
      text={label}
      textColor={leftTextColor}
      textType={leftTextType}
      {...cell}
    />
  );
}
