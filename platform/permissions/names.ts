// Names of Android's runtime permissions. The simulated phone keeps its answers under them, as an iPhone too.

export const locationPermission = 'android.permission.ACCESS_FINE_LOCATION';
export const calendarPermission = 'android.permission.WRITE_CALENDAR';
export const cameraPermission = 'android.permission.CAMERA';
export const contactsPermission = 'android.permission.WRITE_CONTACTS';
export const notificationPermission = 'android.permission.POST_NOTIFICATIONS';
