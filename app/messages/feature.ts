import type { Feature } from '../shell/feature';
import { loadMessagesSaga } from './loadMessages';
import { messagesReducer } from './messages';
import { pollsReducer } from './polls';

export const messagesFeature: Feature = {
  slices: { messages: messagesReducer, polls: pollsReducer },
  workflows: [loadMessagesSaga],
};
