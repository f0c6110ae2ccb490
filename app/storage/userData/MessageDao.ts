// DAO for the locally stored messages, with their read and deleted state.

import { CampusDao } from '@/app/storage/content/CampusDao';
import { buildInsert } from '@/app/storage/sqlite/sqlBuilder';
import type { BatchEntry } from '@/platform/sqlite/types';
import { MessageActionDao } from './MessageActionDao';
import { MessageChannelDao } from './MessageChannelDao';
import { hasQuestion, type InboxMessage, type OpenedMessage, type ServerMessage } from './message';
import { inboxQuery, messageQuery } from './messageQueries';
import { QuestionDao } from './QuestionDao';
import { rowsOf } from './rowsOf';
import { UserDataDatabase } from './UserDataDatabase';

/** Where the paging of messages goes on. */
type PageEnd = Pick<ServerMessage, 'uuid' | 'created_at' | 'updated_at'>;

const markAsRead =
  'INSERT OR IGNORE INTO messages_read (message_uuid, read_at) VALUES (?, CURRENT_TIMESTAMP)';

export class MessageDao extends UserDataDatabase {
  private readonly actions = new MessageActionDao();
  private readonly channels = new MessageChannelDao();
  private readonly questions = new QuestionDao();
  private readonly campuses = new CampusDao();

  hasQuestion = hasQuestion;

  /** True when the mark is new; the time of an earlier one stays. */
  async markMessageAsRead(uuid: string): Promise<boolean> {
    const result = await this.executeSQL(markAsRead, [uuid]);
    return result === true;
  }

  /** Marks all of them in one transaction. */
  markMessagesAsRead(uuids: readonly string[]) {
    return this.executeBatchSQL(uuids.map(uuid => ({ statement: markAsRead, params: [uuid] })));
  }

  /** What was sent through the channels of this type, newest first. */
  async getMessagesByType(
    channelType: string,
    excludedSegments: readonly string[],
    selectedCampusUuid: string | null | undefined,
    applicationId: string | null = '',
    filterByApplication = true,
  ) {
    const campuses = (await this.campuses.getAll()) ?? [];
    const { statement, params } = inboxQuery({
      channelType,
      excludedSegments,
      campuses: campuses.map(({ uuid }) => uuid),
      selectedCampus: selectedCampusUuid,
      applicationId: filterByApplication ? applicationId : null,
    });
    return rowsOf<InboxMessage>(await this.executeSQL(statement, params));
  }

  async getOldestMessage() {
    return rowsOf<PageEnd>(
      await this.executeSQL(
        'SELECT uuid, created_at, updated_at FROM messages ORDER BY updated_at NULLS LAST LIMIT 1',
      ),
    );
  }

  async getNewestMessage() {
    return rowsOf<PageEnd>(
      await this.executeSQL(
        'SELECT uuid, created_at, updated_at FROM messages ORDER BY updated_at DESC LIMIT 1',
      ),
    );
  }

  async getMessageChannelPayload(uuid: string) {
    return rowsOf<{ data: string | null }>(
      await this.executeSQL(
        `SELECT channels.* FROM messages CROSS JOIN channels ON channels.message = messages.uuid
          WHERE messages.uuid = ? AND messages.deleted = 0 LIMIT 1`,
        [uuid],
      ),
    );
  }

  /** Whom the message was sent to, as the server describes it. */
  async getOfflineMessageGroups(uuid: string): Promise<Record<string, unknown> | null> {
    try {
      const data = (await this.getMessageChannelPayload(uuid))?.[0]?.data;
      return data ? JSON.parse(data) : null;
    } catch (error) {
      console.warn(`The groups of the message ${uuid} can't be read`, error);
      return null;
    }
  }

  /** Finds a message that the user has deleted, too: its push still opens it. */
  async getMessageOffline(uuid: string) {
    const { statement, params } = messageQuery(uuid);
    return rowsOf<OpenedMessage>(await this.executeSQL(statement, params));
  }

  /** The title of the message that has this button. */
  async getTitleByAction(actionUuid: string): Promise<string | null | undefined> {
    const rows = rowsOf<{ title: string | null }>(
      await this.executeSQL(
        'SELECT title FROM messages WHERE uuid = (SELECT message FROM actions WHERE uuid = ?)',
        [actionUuid],
      ),
    );
    return rows?.[0]?.title;
  }

  saveSQL(message: ServerMessage, applicationId: string | null = '', storeWithChurch = true): BatchEntry[] {
    const { body_type_object: poll } = message;
    const { columns, placeholders, params } = buildInsert({
      uuid: message.uuid,
      title: message.title,
      subtitle: message.subtitle,
      image_url: message.image_url,
      body: message.body,
      created_at: message.created_at,
      updated_at: message.updated_at,
      created_by: message.created_by,
      updated_by: message.updated_by,
      deleted: message.deleted,
      body_type: message.body_type,
      body_type_uuid: message.body_type_uuid,
      ...(storeWithChurch && applicationId ? { application_id: applicationId } : {}),
    });
    return [
      ...(poll && this.hasQuestion(message)
        ? this.questions.save(poll.question, poll.options ?? [], false)
        : []),
      ...this.actions.getSaveActionSQLQuery(message.actions ?? []),
      { statement: 'DELETE FROM message_segments WHERE message_uuid = ?', params: [message.uuid] },
      ...this.channels.getSaveChannelsSQLDao(message),
      { statement: `INSERT OR REPLACE INTO messages (${columns}) VALUES (${placeholders})`, params },
    ];
  }

  batchSave(messages: readonly ServerMessage[], applicationId?: string | null, storeWithChurch?: boolean) {
    return this.executeBatchSQL(
      messages.flatMap(message => this.saveSQL(message, applicationId, storeWithChurch)),
    );
  }

  /** What the user has read and deleted is remembered, for when the messages come again. */
  deleteAll() {
    return this.executeBatchSQL(
      ['messages', 'channels', 'actions'].map(table => ({ statement: `DELETE FROM ${table}`, params: [] })),
    );
  }

  /** Hides the messages of that church, or without one all messages. */
  softDeleteAll(applicationId: string | null = null) {
    return this.executeSQL(
      `INSERT OR REPLACE INTO messages_soft_deleted (message_uuid, deleted_at)
        SELECT uuid, CURRENT_TIMESTAMP FROM messages WHERE ? IS NULL OR application_id = ?`,
      [applicationId, applicationId],
    );
  }
}
