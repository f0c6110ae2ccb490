// Finds the message that a notification tells of.
import type { NotificationRequest } from 'expo-notifications';

export interface PushedMessage {
  message_uuid: string;
  deep_link?: string;
}

export function readNotification({ content, trigger }: NotificationRequest): PushedMessage | null {
  // On an iPhone, the content's data is only what the payload has under `body`.
  const payload = trigger && 'payload' in trigger ? trigger.payload : undefined;
  const { message_uuid, deep_link } = { ...payload, ...content.data };
  if (typeof message_uuid !== 'string') return null;
  return { message_uuid, ...(typeof deep_link === 'string' && { deep_link }) };
}
