import { put } from 'typed-redux-saga';
import { createRoutineWaiter } from '@/app/core/routines/routineWaiter';
import { loadMessagesFromUserData, softDeleteAllMessagesRoutine } from '@/app/messages/inbox/messages';
import { type Command, dispatching } from './command';

export const messageCommands: Command[] = [
  {
    name: 'soft_delete_all',
    description: 'Soft delete all messages',
    *run() {
      yield* createRoutineWaiter(softDeleteAllMessagesRoutine).triggerAndWait();
      yield* put(loadMessagesFromUserData());
      return { value: 'OK' };
    },
  },
  dispatching(
    'load_messages',
    'Load all messages from user_data into reducer',
    loadMessagesFromUserData,
    'OK',
  ),
];
