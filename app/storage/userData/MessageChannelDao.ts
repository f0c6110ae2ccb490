import type { BatchEntry } from '@/platform/sqlite/types';
import { asText, MessageTypes, type ServerChannel, type ServerMessage } from './message';
import { UserDataDatabase } from './UserDataDatabase';

/** The push categories and campuses that a push is for. */
function segmentsOf({ type, data }: ServerChannel): unknown[] {
  if (type !== MessageTypes.PUSH || typeof data !== 'object' || data === null || Array.isArray(data))
    return [];
  return [data.push_categories, data.campuses].flat().filter(Boolean);
}

export class MessageChannelDao extends UserDataDatabase {
  getSaveChannelsSQLDao({ uuid: messageUuid, channels }: ServerMessage): BatchEntry[] {
    return (channels ?? []).flatMap(channel => {
      const { uuid, message, type, status, scheduled_at, scheduled_by, data } = channel;
      return [
        ...segmentsOf(channel).map(segment => ({
          statement: 'INSERT OR REPLACE INTO message_segments (message_uuid, segment_uuid) VALUES (?, ?)',
          params: [messageUuid, String(segment)],
        })),
        {
          statement: `INSERT OR REPLACE INTO channels
            (uuid, message, type, status, scheduled_at, scheduled_by, data) VALUES (?, ?, ?, ?, ?, ?, ?)`,
          params: [uuid, message, type, status, scheduled_at, scheduled_by, asText(data)],
        },
      ];
    });
  }
}
