import { useModuleSelector } from '@/hmt/core/store/context';
import {
  checkinIndividualEventModule,
  getChoiceName,
  getIsInstantCheckin,
} from '@/hmt/events/checkin/checkinIndividualEventModule';
import { IndividualCell } from '@/hmt/kit/people/IndividualCell';
import { TextButton } from '@/hmt/kit/press/TextButton';

export interface PrecheckedEventCellProps {
  onEdit(individualId: number): void;
  /** While an edit is being sent. */
  disabled?: boolean;
}

/** Somebody who will be checked in at church, or was checked in at once, which can't be changed any more. */
export function PrecheckedEventCell({ id, onEdit, disabled }: PrecheckedEventCellProps & { id: string }) {
  const choice = useModuleSelector(checkinIndividualEventModule.entitySelector(id));
  if (!choice) return null;
  const row = { id: choice.individualId, subtext: getChoiceName(choice) };
  if (getIsInstantCheckin(choice)) return <IndividualCell {...row} isChecked />;
  return (
    <IndividualCell
      {...row}
      activeType="opacity"
      disabled={disabled}
      onPress={() => onEdit(choice.individualId)}
      rightContent={<TextButton secondary text="edit" textType="alt1" />}
    />
  );
}
