// The stories of the church-management module. Their titles are in `titles.ts`.
import type { StoryFunction } from '@/catalogue/engine/stories';
import { attendanceStories } from './Attendance';
import { iconStories, textStories } from './Basics';
import { buttonStories, emptyStateStories, touchableStories } from './Buttons';
import { cellStories } from './Cells';
import { checkinStories } from './Checkin';
import { controlStories } from './Controls';
import { dateStories } from './Dates';
import { eventAndAddressStories, heroImageScreenStories } from './Details';
import { displayStories } from './Display';
import { eventFormStories } from './EventForm';
import { calendarStories, eventStories } from './Events';
import { contactInfoStories, formStories } from './Forms';
import { gateStories } from './Gates';
import { groupStories, personStories } from './Groups';
import { headerStories } from './Headers';
import { inputStories, pickerFieldStories } from './Inputs';
import { listStories, sectionListStories } from './Lists';
import { messageStories } from './Messages';
import { modalStories } from './Modals';
import { needStories } from './Needs';
import { photoStories } from './Photos';
import { pickerStories } from './Pickers';
import { richTextStories } from './RichText';
import { searchStories } from './Search';
import { assignmentStories } from './ServingAssignments';
import { servicePlanStories, servingTeamStories } from './ServingPlans';
import { blockoutDateStories, servingPreferenceStories } from './ServingPreferences';
import { servingRequestStories } from './ServingRequests';
import { signInStories } from './SignIn';
import { swipeStories } from './Swipe';
import { toastStories } from './Toasts';

export const moduleStoryFunctions: StoryFunction[] = [
  textStories,
  iconStories,
  touchableStories,
  buttonStories,
  emptyStateStories,
  ...headerStories,
  toastStories,
  cellStories,
  pickerStories,
  pickerFieldStories,
  inputStories,
  dateStories,
  controlStories,
  formStories,
  contactInfoStories,
  ...listStories,
  sectionListStories,
  searchStories,
  swipeStories,
  displayStories,
  richTextStories,
  photoStories,
  eventAndAddressStories,
  heroImageScreenStories,
  calendarStories,
  eventStories,
  eventFormStories,
  ...attendanceStories,
  checkinStories,
  gateStories,
  modalStories,
  ...signInStories,
  personStories,
  ...groupStories,
  messageStories,
  needStories,
  ...assignmentStories,
  servingRequestStories,
  servicePlanStories,
  servingTeamStories,
  blockoutDateStories,
  servingPreferenceStories,
];
