import { addColumns, migration } from '../migration';

export const questionAnsweredAt = migration(20160316132800, addColumns('questions', { answered_at: 'text' }));
