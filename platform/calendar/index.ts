import * as expoCalendar from 'expo-calendar';
import { Platform } from 'react-native';
import { createDeviceCalendars, findDefault } from './deviceCalendars';
import { savingCalendar } from './savingCalendar';
import type { CalendarBridge } from './types';

export const Calendar: CalendarBridge = {
  ...createDeviceCalendars(expoCalendar, Platform.OS),
  ...savingCalendar(async event => {
    const { granted } = await expoCalendar.requestCalendarPermissions();
    if (!granted) return false;
    const calendar = await findDefault(expoCalendar, Platform.OS);
    await calendar.createEvent({
      title: event.title,
      startDate: new Date(event.start_time * 1000),
      endDate: new Date(event.end_time * 1000),
      allDay: event.all_day,
      ...(event.all_day && { timeZone: 'UTC' }),
    });
    return true;
  }),
};
