import {
  EntityTypes,
  type ExpoCalendar,
  getCalendars,
  getDefaultCalendarSync,
  requestCalendarPermissions,
} from 'expo-calendar';
import { Platform } from 'react-native';
import { savingCalendar } from './savingCalendar';

/** Android has no default calendar: the owner's own comes first, then any that takes events. */
async function findCalendar(): Promise<ExpoCalendar | undefined> {
  if (Platform.OS === 'ios') return getDefaultCalendarSync();
  const calendars = (await getCalendars(EntityTypes.EVENT)).filter(it => it.allowsModifications);
  return calendars.find(it => it.isPrimary) ?? calendars[0];
}

export const Calendar = savingCalendar(async event => {
  const { granted } = await requestCalendarPermissions();
  const calendar = granted ? await findCalendar() : undefined;
  if (!calendar) return false;
  await calendar.createEvent({
    title: event.title,
    startDate: new Date(event.start_time * 1000),
    endDate: new Date(event.end_time * 1000),
    allDay: event.all_day,
    ...(event.all_day && { timeZone: 'UTC' }),
  });
  return true;
});
