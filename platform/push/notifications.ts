// On the phone: what a notification says of its message, and the one that started the app.
import {
  clearLastNotificationResponse,
  getLastNotificationResponse,
  type Notification,
} from 'expo-notifications';

export interface PushedMessage {
  message_uuid: string;
  deep_link?: string;
}

export function readNotification({ request }: Notification): PushedMessage | null {
  const { message_uuid, deep_link } = request.content.data ?? {};
  if (typeof message_uuid !== 'string') return null;
  return { message_uuid, ...(typeof deep_link === 'string' && { deep_link }) };
}

const launching = getLastNotificationResponse()?.notification;

/** The phone may tell of it a second time, as of any other that is opened. */
export const hasLaunched = ({ request }: Notification) =>
  request.identifier === launching?.request.identifier;

let isTaken = false;

export function takeLaunchNotification(): PushedMessage | null {
  if (!launching || isTaken) return null;
  isTaken = true;
  clearLastNotificationResponse();
  return readNotification(launching);
}
