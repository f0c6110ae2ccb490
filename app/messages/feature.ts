import type { Feature } from '../shell/feature';
import { loadMessagesSaga } from './loadMessages';
import { messagesReducer } from './messages';
import { pollsReducer } from './polls';
import { pushCategoryReducer } from './pushCategories';

export const messagesFeature: Feature = {
  slices: { messages: messagesReducer, polls: pollsReducer, push_category: pushCategoryReducer },
  saved: { push_category: { keep: ['excluded', 'onboardedTenants'] } },
  workflows: [loadMessagesSaga],
};
