import { addColumns, migration } from '@/app/storage/userData/migration';

const addBodyType = addColumns('messages', { body_type: 'text', body_type_uuid: 'text' });

export const questions = migration(20160303110800, async database => {
  const bodyType = await addBodyType(database);
  return (
    bodyType && [
      ...bodyType,
      'CREATE TABLE IF NOT EXISTS questions (uuid text primary key, body text)',
      'CREATE TABLE IF NOT EXISTS answers (uuid text primary key, text text, count text, question text)',
    ]
  );
});
