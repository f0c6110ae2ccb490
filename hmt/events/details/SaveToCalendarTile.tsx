// The tile that saves an event in one of the phone's calendars, or removes it there.
import { useState } from 'react';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { groupCalendarIdsSelectors } from '@/hmt/groups/model/groupCalendarIds';
import type { PickerItem } from '@/hmt/kit/cells/PickerItemRow';
import { IconTile } from '@/hmt/kit/controls/IconTile';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { useModalState } from '@/hmt/kit/modal/useModalState';
import { useAppSettingsModal } from '@/hmt/kit/photos/AppSettingsModal';
import { PickerModal } from '@/hmt/kit/pickers/PickerModal';
import { isIos } from '@/hmt/kit/style/platform';
import { showConfirmationAlert } from '@/platform/alert/dialogs';
import { Calendar } from '@/platform/calendar';
import type { DeviceCalendar } from '@/platform/calendar/types';
import { deleteDefaultCalendarEvents, saveDefaultCalendarEvents } from './deviceCalendar';

interface Props {
  eventId: number;
}

export function SaveToCalendarTile({ eventId }: Props) {
  const isSaved = useModuleSelector(groupCalendarIdsSelectors.getCalendarEventId(eventId)) !== undefined;
  return isSaved ? <RemoveTile eventId={eventId} /> : <SaveTile eventId={eventId} />;
}

/** Right after the permission was given, an iPhone's first read can fail. */
const readCalendars = (): Promise<DeviceCalendar[]> =>
  Calendar.list()
    .catch(error => (isIos() ? Calendar.list() : Promise.reject(error)))
    .catch(() => []);

const toItem = ({ id, title, source }: DeviceCalendar): PickerItem<string> => ({
  id,
  label: title === source ? title : `${title} - ${source}`,
});

function SaveTile({ eventId }: Props) {
  const dispatch = useModuleDispatch();
  const [calendars, setCalendars] = useState<PickerItem<string>[]>([]);
  const { isVisible, onOpen, onClose } = useModalState();
  const { checkPermission, render: renderSettings } = useAppSettingsModal(
    'calendar',
    'Allow Default Calendar Access',
    'To save an event to your devices calendar, allow access to the calendar',
  );
  const [choose] = useSubmit(async () => {
    if (!(await checkPermission())) return;
    setCalendars((await readCalendars()).map(toItem));
    void onOpen();
  });
  const [save] = useSubmit((calendarId: string) => dispatch(saveDefaultCalendarEvents, eventId, calendarId), {
    errorText: null,
  });
  return (
    <>
      <IconTile iconName="CalendarAdd" iconSize={20} label="Save to Calendar" onPress={() => void choose()} />
      {renderSettings()}
      <PickerModal
        isVisible={isVisible}
        items={calendars}
        label="Choose a Calendar"
        onChange={(calendarId: string | null) => {
          if (calendarId) void save(calendarId);
        }}
        onClose={onClose}
        value={null}
      />
    </>
  );
}

function RemoveTile({ eventId }: Props) {
  const dispatch = useModuleDispatch();
  const [remove] = useSubmit(async () => {
    const isSure = await showConfirmationAlert({
      title: 'Remove Event From Your Calendar?',
      message: 'Are you sure you want to remove the event from your calendar?',
      confirmationText: 'Remove',
    });
    if (isSure) await dispatch(deleteDefaultCalendarEvents, eventId);
  });
  return (
    <IconTile
      iconName="CalendarRemove"
      iconSize={20}
      label="Remove From Calendar"
      onPress={() => void remove()}
    />
  );
}
