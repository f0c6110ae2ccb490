// SQL queries for the inbox and for a single message.

import { buildSelect, buildWhere, placeholders } from '@/app/storage/sqlite/sqlBuilder';
import type { BatchEntry, Value } from '@/platform/sqlite/types';

const shown = [
  'messages.uuid',
  'messages.body',
  'messages.title',
  'messages.subtitle',
  'messages.image_url',
  'messages.created_by AS author',
  'messages.updated_by AS updated_author',
  'messages.body_type',
  'messages.body_type_uuid',
  'channels.scheduled_at',
  'channels.uuid AS channel_uuid',
  'message_segments.segment_uuid',
];

export interface Inbox {
  channelType: string;
  /** Uuids of the push categories that the user has switched off. */
  excludedSegments: readonly string[];
  /** Uuids of the church's campuses. */
  campuses: readonly string[];
  selectedCampus: Value;
  /** Only this church's messages, if given. */
  applicationId?: string | null;
}

const hasSegment = (condition: string) =>
  `EXISTS (SELECT 1 FROM message_segments WHERE message_uuid = messages.uuid AND segment_uuid ${condition})`;

/**
 * A message stays when it is for nobody in particular, or for at least one group that the user hasn't switched off. One
 * for certain campuses is shown at these alone.
 */
export function inboxQuery(inbox: Inbox): BatchEntry {
  const { channelType, excludedSegments, campuses, selectedCampus, applicationId } = inbox;
  const { text, params } = buildWhere({
    'channels.type': channelType,
    'messages.deleted': 0,
    'messages_soft_deleted.message_uuid': null,
    ...(applicationId ? { 'messages.application_id': applicationId } : {}),
  });
  return {
    // Channels are found by their type alone. Joined in any other order, all of them are read for each message.
    statement: `SELECT ${buildSelect([...shown, 'messages.updated_at', 'messages_read.read_at'])}
      FROM channels CROSS JOIN messages ON messages.uuid = channels.message
      LEFT JOIN message_segments ON message_segments.message_uuid = messages.uuid
      LEFT JOIN messages_read ON messages_read.message_uuid = messages.uuid
      LEFT JOIN messages_soft_deleted ON messages_soft_deleted.message_uuid = messages.uuid
      WHERE ${text}
        AND (segment_uuid IS NULL OR segment_uuid NOT IN (${placeholders(excludedSegments)}))
        AND (${hasSegment('= ?')} OR NOT ${hasSegment(`IN (${placeholders(campuses)})`)})
      GROUP BY channels.uuid ORDER BY channels.scheduled_at DESC`,
    params: [...params, ...excludedSegments, selectedCampus, ...campuses],
  };
}

export function messageQuery(uuid: string): BatchEntry {
  const countActions = '(SELECT count(*) FROM actions WHERE message = ?) AS actions_count';
  const { text, params } = buildWhere({ 'messages.uuid': uuid, 'messages.deleted': 0 });
  return {
    statement: `SELECT ${buildSelect([...shown, countActions])}
      FROM messages LEFT JOIN channels ON channels.message = messages.uuid
      LEFT JOIN message_segments ON message_segments.message_uuid = messages.uuid
      WHERE ${text}
      GROUP BY channels.uuid ORDER BY channels.scheduled_at DESC`,
    params: [uuid, ...params],
  };
}
