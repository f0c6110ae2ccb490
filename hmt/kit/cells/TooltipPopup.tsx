import { memo } from 'react';
import { useScreenBlur } from '@/hmt/core/entities/screenFocus';
import { Color } from '@/hmt/core/host/colors';
import { useModalAction } from '@/hmt/kit/buttons/modalAction';
import { Modal } from '@/hmt/kit/modal/Modal';
import type { OpenedModalProps } from '@/hmt/kit/modal/useModal';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import type { IconName } from '@/hmt/kit/primitives/KitIcon';
import { KitText } from '@/hmt/kit/primitives/KitText';

interface Props extends OpenedModalProps {
  title?: string;
  body?: string;
  icon?: IconName;
  testID?: string;
}

export const TooltipPopup = memo(function TooltipPopup({
  title = '',
  body = '',
  icon,
  isVisible,
  onClose,
  testID,
}: Props) {
  useScreenBlur(onClose);
  const ok = useModalAction({ text: 'OK', textTransform: 'uppercase', onPress: onClose }, [onClose]);
  return (
    <Modal isVisible={isVisible} onClose={onClose} primaryAction={ok} testID={testID} variant="popup">
      <Box alignItems="center" paddingBottom="lg" paddingHorizontal="lg">
        {icon && (
          <IconButton
            diameter={50}
            fill={Color.primary}
            name={icon}
            touchableProps={{ marginBottom: true }}
          />
        )}
        {title !== '' && (
          <KitText accessibilityRole="header" align="center" marginBottom="sm" type="text7">
            {title}
          </KitText>
        )}
        <KitText align="center" fontSize={14} type="body">
          {body}
        </KitText>
      </Box>
    </Modal>
  );
});
