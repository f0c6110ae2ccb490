// The user database's final schema, for new installations: one write instead of running every migration.
import type { BatchEntry } from '@/platform/sqlite/types';
import { migrations } from './migrations';

const schema = [
  'CREATE TABLE migrations_scheme (migration_number text UNIQUE)',
  `CREATE TABLE sermon_note_user (
    id INTEGER PRIMARY KEY UNIQUE NOT NULL, uuid TEXT, note TEXT, created_at datetime, updated_at datetime
  )`,
  `CREATE TABLE blankify_item (
    id integer primary key, item_uuid text, key text, value text, created_at datetime, updated_at datetime
  )`,
  `CREATE TABLE favorites (
    id INTEGER PRIMARY KEY UNIQUE NOT NULL, item_uuid TEXT, item_type TEXT, index_id INTEGER,
    created_at INTEGER, updated_at INTEGER
  )`,
  `CREATE TABLE messages (
    uuid text primary key, title text, body text, created_at text, updated_at text,
    created_by text, updated_by text, application_id text, deleted integer,
    read integer default 0, body_type text, body_type_uuid text, subtitle text, image_url text
  )`,
  `CREATE TABLE channels (
    uuid text primary key, message text, type text, status text, scheduled_at text, scheduled_by text, data text
  )`,
  `CREATE TABLE actions (
    uuid text primary key, message text, position integer, label text, icon text, type text,
    actions text, bos text
  )`,
  'CREATE TABLE message_segments (message_uuid text, segment_uuid text)',
  `CREATE TABLE questions (
    uuid text primary key, body text, answered integer default 0, answered_at text
  )`,
  `CREATE TABLE answers (
    uuid text primary key, text text, count text, question text,
    position integer, selected integer default 0, response text
  )`,
  'CREATE INDEX messages_deleted ON messages (deleted)',
  'CREATE INDEX message_segments_uuid ON message_segments (message_uuid)',
  'CREATE INDEX channels_type ON channels (type)',
  'CREATE TABLE messages_read (message_uuid text primary key, read_at datetime)',
  'CREATE TABLE messages_soft_deleted (message_uuid text primary key, deleted_at datetime)',
  'CREATE TABLE apollo_cache (key CHAR(36) PRIMARY KEY NOT NULL, cache text)',
  `CREATE TABLE regions (
    uuid text primary key, application text, type text, latitude text, longitude text, radius text
  )`,
];

export const newDatabase: BatchEntry[] = [
  ...schema.map(statement => ({ statement, params: [] })),
  ...migrations.map(({ timestamp }) => ({
    statement: 'INSERT INTO migrations_scheme (migration_number) VALUES (?)',
    params: [String(timestamp)],
  })),
];
