// Analytics that plain messages and polls share.
import { Analytics } from '@/app/core/analytics/analytics';

export interface MessageOrigin {
  /** Opened from a push, and not from a list. */
  modal?: boolean;
  /** In the list that it was opened from. */
  position?: number;
}

export const getMessageSource = (fromPush = false) => (fromPush ? 'Push' : 'Message List');

export function sendViewMessageEvent(uuid: string, type: string, { modal, position }: MessageOrigin): void {
  Analytics.saveEvent({
    event: 'ViewMessage',
    attributes: {
      UUID: uuid,
      Type: type,
      Source: getMessageSource(modal),
      ...(!modal && { Position: position?.toString() }),
    },
  });
}
