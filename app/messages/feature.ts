import type { Feature } from '@/app/core/store/feature';
import { getModalNavigationOptions } from '@/app/navigation/headers/headerOptions';
import { pushCategoryReducer } from './categories/pushCategories';
import { pushCategoriesSaga } from './categories/pushCategoriesSaga';
import { loadMessagesSaga } from './inbox/loadMessages';
import { MessageModal } from './inbox/MessageModal';
import { messagesReducer } from './inbox/messages';
import { pollsReducer } from './polls/polls';

export const messagesFeature: Feature = {
  slices: { messages: messagesReducer, polls: pollsReducer, push_category: pushCategoryReducer },
  saved: { push_category: { keep: ['excluded', 'onboardedTenants'] } },
  modals: {
    MessageModal: {
      screen: MessageModal,
      options: look => ({ ...getModalNavigationOptions(look.theme)(look), headerShown: true }),
    },
  },
  sagas: [pushCategoriesSaga, loadMessagesSaga],
};
