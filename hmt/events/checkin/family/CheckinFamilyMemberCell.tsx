// A person who can be checked in, with what is selected for them.
import { memo } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { useModuleSelector } from '@/hmt/core/store/context';
import {
  checkinIndividualEventModule,
  getChoiceName,
} from '@/hmt/events/checkin/checkinIndividualEventModule';
import { isFirstLoad } from '@/hmt/events/checkin/familyEvents';
import { checkinSelectedEventsSelectors } from '@/hmt/events/checkin/selectedEvents';
import { isFailure, isLoading } from '@/hmt/kit/gate/apiStatus';
import { IndividualCell } from '@/hmt/kit/people/IndividualCell';
import { hapticImpactLight } from '@/hmt/kit/press/haptics';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';

interface Props {
  individualId: number;
  onPress(individualId: number): void;
}

export const CheckinFamilyMemberCell = memo(function CheckinFamilyMemberCell({
  individualId,
  onPress,
}: Props) {
  const meta = useModuleSelector(checkinIndividualEventModule.getList.metaSelector({ id: individualId }));
  const selected = Object.values(
    useModuleSelector(checkinSelectedEventsSelectors.getSelectedEvents(individualId)),
  );
  const hasFailed = isFailure(meta.status);
  const hasChoices = meta.items.length > 0;
  const hasNone = !hasChoices && !isLoading(meta.status);
  const isSelected = selected.length > 0;

  const supertext = hasFailed ? "Events Couldn't Be Loaded" : 'No Events Found';
  const subtext = selected.length > 1 ? 'Multiple Events' : selected[0] && getChoiceName(selected[0]);
  const warning = (hasFailed || hasNone) && (
    <IconButton fill={hasFailed ? Color.errorText : Color.secondaryText} name="WarningTriangleFilled" />
  );
  return (
    <IndividualCell
      checkedBorderColor={Color.primary}
      disabled={isLoading(meta.status)}
      elevation={1}
      id={individualId}
      isChecked={isSelected}
      onPress={() => (hasChoices ? onPress(individualId) : hapticImpactLight())}
      rightContent={isFirstLoad(meta) ? <LoadingIndicator variant="inline" /> : warning}
      subtext={subtext}
      supertext={hasNone ? supertext : undefined}
      testID="familyMember"
    />
  );
});
