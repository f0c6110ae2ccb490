// Shows the chosen campus, and lets the user choose another one.
import { useChurchMeta } from '@/hmt/core/records/churchMeta';
import { type OpenedModalProps, useModal } from '@/hmt/kit/modal/useModal';
import { PickerModal } from './PickerModal';
import { Pill } from './Pill';

interface Props {
  campusId: number | null | undefined;
  onChange(campusId: number): void;
}

export const CampusPickerModal = ({ campusId, ...modal }: Props & OpenedModalProps) => (
  <PickerModal
    {...modal}
    items={useChurchMeta('campuses')}
    label="My Campus"
    testID="chosenCampus"
    value={campusId}
  />
);

/** Renders nothing for a church with one campus. */
export function CampusPickerPill({ campusId, onChange }: Props) {
  const campuses = useChurchMeta('campuses');
  const { render, open } = useModal(CampusPickerModal);
  const campus = campuses.find(({ id }) => id === campusId);
  if (!campus || campuses.length < 2) return null;
  return (
    <>
      <Pill
        isSelected
        label={campus.label}
        onPress={() => void open()}
        rightIcon="ChevronDown"
        testID="campusPickerPill"
      />
      {render({ campusId, onChange })}
    </>
  );
}
