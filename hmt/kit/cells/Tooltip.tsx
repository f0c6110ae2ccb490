// A help icon beside what it explains. It opens a popup.
import { memo, type ReactNode } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { useModal } from '@/hmt/kit/modal/useModal';
import { IconButton, type IconButtonProps } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import type { IconName } from '@/hmt/kit/primitives/KitIcon';
import { TooltipPopup } from './TooltipPopup';

export interface TooltipProps extends Omit<IconButtonProps, 'name' | 'onPress' | 'accessibilityLabel'> {
  /** What the icon explains. */
  children?: ReactNode;
  title?: string;
  /** The popup's text. */
  content: string;
  name?: IconName;
  /** On which side of the children the icon is. */
  placement?: 'left' | 'right';
  /** False hides only the icon. */
  visible?: boolean;
}

export const Tooltip = memo(function Tooltip({
  children,
  title = '',
  content,
  name = 'HelpFilled',
  placement = 'right',
  visible = true,
  testID = '',
  ...icon
}: TooltipProps) {
  const { render, open } = useModal(TooltipPopup);
  const help = visible && (
    <IconButton
      accessibilityLabel={title ? `Help: ${title}` : 'Help'}
      diameter={16}
      fill={Color.secondaryText}
      touchableProps={{ marginHorizontal: 'sm' }}
      {...icon}
      name={name}
      onPress={() => open({ title, body: content, testID: `${testID}Modal` })}
      testID={testID}
    />
  );
  return (
    <Box alignItems="center" horizontal>
      {placement === 'left' && help}
      <Box style={shrinking}>{children}</Box>
      {placement === 'right' && help}
      {render()}
    </Box>
  );
});

const shrinking = { flexShrink: 1 };
