// The code with which somebody is checked out again.
import { Color } from '@/hmt/core/host/colors';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useModuleSelector } from '@/hmt/core/store/context';
import { BarcodeCard } from '@/hmt/events/checkin/BarcodeCard';
import {
  checkinIndividualEventModule,
  getChoiceName,
} from '@/hmt/events/checkin/checkinIndividualEventModule';
import { formatChoiceTime } from '@/hmt/events/checkin/family/checkinSections';
import { useModalAction } from '@/hmt/kit/buttons/modalAction';
import { Modal } from '@/hmt/kit/modal/Modal';
import type { OpenedModalProps } from '@/hmt/kit/modal/useModal';
import { IndividualAvatar } from '@/hmt/kit/people/IndividualAvatar';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';

interface Props extends OpenedModalProps {
  /** The choice's. */
  eventId: string;
}

export function SecurityDetailsModal({ eventId, isVisible, onClose }: Props) {
  const done = useModalAction({ text: 'Done', color: Color.primary, onPress: onClose }, [onClose]);
  return (
    <Modal isVisible={isVisible} onClose={onClose} primaryAction={done} title="Security Details">
      <SecurityDetails eventId={eventId} />
    </Modal>
  );
}

function SecurityDetails({ eventId }: Pick<Props, 'eventId'>) {
  const choice = useModuleSelector(checkinIndividualEventModule.entitySelector(eventId));
  const individual = useModuleSelector(individualModule.entitySelector(choice?.individualId));
  if (!choice) return null;
  const code = choice.checkin?.securityCode ?? '';
  return (
    <Box alignItems="center" paddingHorizontal="sm" paddingVertical="lg" style={{ gap: 8 }}>
      <IndividualAvatar diameter={88} id={choice.individualId} />
      <KitText align="center" color={Color.secondaryText} fontWeight="medium" type="text7">
        {individual?.name}
      </KitText>
      <KitText align="center" type="text2">
        {code}
      </KitText>
      <KitText align="center" fontWeight="medium" type="text7">
        {formatChoiceTime(choice.start)}
      </KitText>
      <KitText align="center" color={Color.secondaryText} type="text7">
        {getChoiceName(choice)}
      </KitText>
      <Box alignSelf="stretch" paddingVertical="sm">
        <Divider />
      </Box>
      <KitText align="center" color={Color.secondaryText} type="text10">
        Use this barcode to quickly check out.
      </KitText>
      <BarcodeCard value={code} />
    </Box>
  );
}
