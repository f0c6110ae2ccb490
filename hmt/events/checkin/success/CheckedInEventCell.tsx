import { checkinAnalytics } from '@/hmt/core/analytics';
import { Color } from '@/hmt/core/host/colors';
import { useModuleSelector } from '@/hmt/core/store/context';
import {
  checkinIndividualEventModule,
  getChoiceName,
  isCheckinIndividualEvent,
} from '@/hmt/events/checkin/checkinIndividualEventModule';
import { useModal } from '@/hmt/kit/modal/useModal';
import { IndividualCell } from '@/hmt/kit/people/IndividualCell';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { SecurityDetailsModal } from './SecurityDetailsModal';

/** Somebody who is checked in. Only those who have to be fetched have a security code. */
export function CheckedInEventCell({ id }: { id: string }) {
  const choice = useModuleSelector(checkinIndividualEventModule.entitySelector(id));
  const details = useModal(SecurityDetailsModal);
  if (!choice) return null;
  const code = isCheckinIndividualEvent(choice) && !choice.isLeader && choice.checkin?.securityCode;
  const open = () => {
    checkinAnalytics.sendEvent('SecurityDetailsViewed');
    void details.open();
  };
  return (
    <>
      <IndividualCell
        activeType="opacity"
        id={choice.individualId}
        onPress={code ? open : undefined}
        rightContent={
          code && (
            <KitText color={Color.secondaryText} type="alt1">
              {code}
            </KitText>
          )
        }
        subtext={getChoiceName(choice)}
      />
      {details.render({ eventId: id })}
    </>
  );
}
