import { addColumns, migration } from '../migration';

export const answerResponse = migration(20160920135700, addColumns('answers', { response: 'text' }));
