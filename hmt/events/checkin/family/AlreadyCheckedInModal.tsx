import { Color } from '@/hmt/core/host/colors';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useModuleSelector } from '@/hmt/core/store/context';
import { useModalAction } from '@/hmt/kit/buttons/modalAction';
import { Modal } from '@/hmt/kit/modal/Modal';
import type { OpenedModalProps } from '@/hmt/kit/modal/useModal';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';

interface Props extends OpenedModalProps {
  individualId: number;
}

/** Says why somebody can't be checked in to a second event at the same time. */
export function AlreadyCheckedInModal({ individualId, isVisible, onClose }: Props) {
  const individual = useModuleSelector(individualModule.entitySelector(individualId));
  const close = useModalAction({ text: 'Got It!', color: Color.primary, onPress: onClose }, [onClose]);
  return (
    <Modal isVisible={isVisible} onClose={onClose} primaryAction={close} variant="popup">
      <Box alignItems="center" paddingBottom="lg" paddingHorizontal="lg" style={{ gap: 16 }}>
        <IconButton diameter={88} fill={Color.yellow} name="WarningTriangleFilled" />
        <KitText align="center" type="text6">
          {`${individual?.name} is currently already checked in to an event during this time.`}
        </KitText>
        <KitText align="center" color={Color.secondaryText} type="text9">
          Visit a leader to make any changes or select an event or position at a different time.
        </KitText>
      </Box>
    </Modal>
  );
}
