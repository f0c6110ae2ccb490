// One choice of a person, to be ticked.
import type { CheckinIndividualEvent } from '@/hmt/core/apiTypes/checkinRecords';
import { Color } from '@/hmt/core/host/colors';
import { useModuleSelector } from '@/hmt/core/store/context';
import {
  checkinIndividualEventModule,
  getChoiceName,
  getIsFull,
  getIsFullOrRatioHold,
  isCheckinIndividualEvent,
} from '@/hmt/events/checkin/checkinIndividualEventModule';
import { Cell } from '@/hmt/kit/cells/Cell';
import { hapticImpactMedium } from '@/hmt/kit/press/haptics';

export interface CheckinIndividualEventCellProps {
  getIsSelected(id: string): boolean;
  onPress(choice: CheckinIndividualEvent, select: boolean): void;
  onCheckedInTimePress(): void;
  /** When the person is checked in to something already, by the start. */
  checkedInEventTimes: Record<string, true>;
}

function getSubtext(choice: CheckinIndividualEvent, isBlocked: boolean): string {
  if (isBlocked) return getIsFull(choice) ? 'Room Full' : 'Ratio Hold';
  return choice.event?.group?.name ?? choice.assignment?.teamName ?? '';
}

export function CheckinIndividualEventCell({
  id,
  getIsSelected,
  onPress,
  onCheckedInTimePress,
  checkedInEventTimes,
}: CheckinIndividualEventCellProps & { id: string }) {
  const choice = useModuleSelector(checkinIndividualEventModule.entitySelector(id));
  if (!choice) return null;
  const isEvent = isCheckinIndividualEvent(choice);
  const isSelected = getIsSelected(id);
  const isBlocked = getIsFullOrRatioHold(choice);
  const isAlreadyThere = isEvent && choice.start in checkedInEventTimes;
  const icon = isSelected ? 'Check' : isBlocked ? 'WarningTriangleFilled' : undefined;

  const press = () => {
    if (isBlocked) hapticImpactMedium();
    else if (isAlreadyThere) onCheckedInTimePress();
    else onPress(choice, !isSelected);
  };
  return (
    <Cell
      accessibilityRole="checkbox"
      activeType="opacity"
      appearDisabled={isBlocked || isAlreadyThere}
      aria-checked={isSelected}
      aria-disabled={isBlocked}
      minHeight={72}
      onPress={press}
      rightIcon={icon}
      rightIconColor={isSelected ? Color.primary : Color.red}
      subtext={getSubtext(choice, isEvent && isBlocked)}
      subtextColor={isEvent && isBlocked ? Color.errorText : undefined}
      supertext={isEvent && choice.suggestedEvent ? 'Suggested Event' : undefined}
      supertextColor={Color.primary}
      text={getChoiceName(choice)}
    />
  );
}
