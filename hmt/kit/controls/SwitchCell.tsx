// A row with a text and a switch.
import { getDisabledOpacity } from '@/hmt/core/host/theme';
import { type CellSize, getCellSize } from '@/hmt/kit/cells/cellSizes';
import { Tooltip, type TooltipProps } from '@/hmt/kit/cells/Tooltip';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';
import type { ColorValue } from '@/hmt/kit/style/families';
import type { TextType } from '@/hmt/kit/style/textStyles';
import { Switch, type SwitchProps } from './Switch';

export interface SwitchCellProps extends Omit<SwitchProps, 'label' | 'accessibilityLabel'> {
  text: string;
  /** Explains the text. */
  tooltip?: Omit<TooltipProps, 'children'>;
  /** Beside the switch. */
  switchLabel?: string;
  /** A spinner in place of the switch. */
  pending?: boolean;
  hideBorder?: boolean;
  size?: CellSize;
  textType?: TextType;
  textColor?: ColorValue;
  backgroundColor?: ColorValue;
  /** Without it the cell reaches the edges of the view around it. */
  paddingHorizontal?: boolean;
}

export function SwitchCell({
  text,
  tooltip,
  switchLabel,
  pending = false,
  hideBorder = false,
  size = 'md',
  textType = 'text10',
  textColor,
  backgroundColor,
  paddingHorizontal = true,
  ...control
}: SwitchCellProps) {
  // Both are read from `control` without being taken out, so the `Switch` still gets them with the
  // spread. The empty default keeps "undefined" out of the spinner's test ID: with "alerts" it is
  // "alertsLoading", and without an ID just "Loading".
  const { disabled, testID = '' } = control;
  const label = (
    <KitText color={textColor} type={textType}>
      {text}
    </KitText>
  );
  // Only the text is dimmed here when the cell is disabled; the switch gets `disabled` itself.
  // While `pending` is set the switch isn't rendered at all, so it can't be pressed a second time.
  // `text` names the switch for screen readers, since `label` holds the `switchLabel` beside it.
  return (
    <Box
      alignItems="center"
      backgroundColor={backgroundColor}
      borderVertical={!hideBorder}
      height={getCellSize(size)}
      horizontal
      justifyContent="space-between"
      paddingHorizontal={paddingHorizontal}
    >
      <Box marginRight opacity={getDisabledOpacity(disabled)} style={shrinking}>
        {tooltip ? <Tooltip {...tooltip}>{label}</Tooltip> : label}
      </Box>
      {pending ? (
        <LoadingIndicator testID={`${testID}Loading`} variant="inline" />
      ) : (
        <Switch {...control} accessibilityLabel={text} label={switchLabel} />
      )}
    </Box>
  );
}

/**
 * Lets a long text give up width, as views in React Native don't shrink by default and the switch
 * would be pushed out of the row.
 */
const shrinking = { flexShrink: 1 };
