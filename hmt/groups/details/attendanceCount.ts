/** How many of a group's past events still need their attendance. Nothing counts them yet. */
export const useAttendanceNeededCount = (_groupId: number): number => 0;
