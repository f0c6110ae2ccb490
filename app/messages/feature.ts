import type { Feature } from '../shell/feature';
import { lazyScreen } from '../shell/lazyScreen';
import { pushCategoriesSaga } from './categories/pushCategoriesSaga';
import { loadMessagesSaga } from './loadMessages';
import { messagesReducer } from './messages';
import { pollsReducer } from './polls';
import { pushCategoryReducer } from './pushCategories';

export const messagesFeature: Feature = {
  slices: { messages: messagesReducer, polls: pollsReducer, push_category: pushCategoryReducer },
  saved: { push_category: { keep: ['excluded', 'onboardedTenants'] } },
  containers: {
    push_category: lazyScreen(async () => ({
      default: (await import('./PushCategoryContainer')).PushCategoryContainer,
    })),
  },
  workflows: [pushCategoriesSaga, loadMessagesSaga],
};
