import type { Feature } from '../shell/feature';
import { messagesReducer } from './messages';
import { pollsReducer } from './polls';

export const messagesFeature: Feature = {
  slices: { messages: messagesReducer, polls: pollsReducer },
};
