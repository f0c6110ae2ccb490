// The editor's screen for the birth date on iPhones. Android uses the system's dialog instead.
import { useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { BackButtonType } from '@/app/design/buttons/BackButton';
import { useWatchForm } from '@/app/navigation/changedForms';
import type { ScreenProps } from '@/app/navigation/routes';
import { openBirthdateUnsavedChangesModal } from '@/app/profile/modal';
import { getProfile, updateProfile } from '@/app/profile/profile';
import { ScreenFocus } from '@/platform/ui/focus';
import { BirthDateView } from './BirthDateView';
import { getBirthDateChoice, getDateFromBirthDate, toBirthDate } from './birthDate';
import { UnsavedChangesPopup } from './UnsavedChangesPopup';
import { useEditHeader } from './useEditHeader';

export function EditBirthDate({ navigation }: Pick<ScreenProps<'EditBirthDate'>, 'navigation'>) {
  const dispatch = useAppDispatch();
  const { birthDate } = useAppSelector(getProfile);
  const [choice] = useState(() => getBirthDateChoice(birthDate));
  const [picked, setPicked] = useState<Date>();

  // Compares days, since a picker may add a time.
  const isDirty = !!picked && picked.toDateString() !== getDateFromBirthDate(birthDate)?.toDateString();
  useWatchForm(() => isDirty);

  useEditHeader({
    navigation,
    title: 'Edit birthdate',
    backType: BackButtonType.BACK,
    isDirty,
    onSave: () => picked && dispatch(updateProfile({ birthDate: toBirthDate(picked) })),
    onDirtyExit: () => dispatch(openBirthdateUnsavedChangesModal()),
  });

  return (
    <ScreenFocus>
      <BirthDateView {...choice} value={picked ?? choice.value} onChange={setPicked} />
      <UnsavedChangesPopup subject="birthdate" onDiscard={navigation.goBack} />
    </ScreenFocus>
  );
}
