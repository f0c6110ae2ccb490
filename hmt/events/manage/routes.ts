// The routes of the stack in which an event is written or edited. All its screens share one form.
import type { ModuleRouteName } from '@/hmt/kit/navigation/routes';

export const ManageEventRoute = {
  ManageEvent: 'ManageEventHome',
  ManageEventGroupSearch: 'ManageEventGroupSearch',
  ManageEventOrganizerSearch: 'ManageEventOrganizerSearch',
  ManageEventCheckin: 'ManageEventCheckin',
  ManageEventLocation: 'ManageEventLocation',
  ManageEventAddAttendanceGroupings: 'ManageEventAddAttendanceGroupings',
  ManageEventRecurrence: 'ManageEventRecurrence',
} as const satisfies Record<string, ModuleRouteName>;

declare module '@/hmt/kit/navigation/routes' {
  interface ModuleRoutes {
    ManageEventHome: undefined;
    ManageEventGroupSearch: undefined;
    ManageEventOrganizerSearch: undefined;
    ManageEventCheckin: undefined;
    ManageEventLocation: undefined;
    ManageEventAddAttendanceGroupings: undefined;
    ManageEventRecurrence: undefined;
  }
}

export const CheckinAnnouncementTooltip = {
  title: 'Add Check-In Announcement',
  content:
    'When a person selects this event to check into, they will be prompted with your announcement before they continue.',
} as const;

export const AddAttendanceGroupingsTooltip = {
  title: 'Attendance Groupings',
  content:
    'Attendance Groupings are used to track attendance records across multiple groups based on the event type.',
} as const;
