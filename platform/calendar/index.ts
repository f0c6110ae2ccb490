import * as expoCalendar from 'expo-calendar';
import { Platform } from 'react-native';
import { createDeviceCalendars } from './deviceCalendars';

export const Calendar = createDeviceCalendars(expoCalendar, Platform.OS);
