import * as expoCalendar from 'expo-calendar';
import { Platform } from 'react-native';
import { createDeviceCalendars, saveInDefaultCalendar } from './deviceCalendars';
import { savingCalendar } from './savingCalendar';
import type { CalendarBridge } from './types';

export const Calendar: CalendarBridge = {
  ...createDeviceCalendars(expoCalendar, Platform.OS),
  ...savingCalendar(event => saveInDefaultCalendar(expoCalendar, Platform.OS, event)),
};
