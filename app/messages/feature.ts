import type { Feature } from '@/app/core/store/feature';
import { closeHeader } from '@/app/navigation/screenOptions';
import { pushCategoryReducer } from './categories/pushCategories';
import { pushCategoriesSaga } from './categories/pushCategoriesSaga';
import { messagesSaga } from './inbox/loadMessages';
import { MessageModal } from './inbox/MessageModal';
import { messagesReducer } from './inbox/messages';
import { pollsReducer } from './polls/polls';

declare module '@/app/navigation/routes' {
  interface Routes {
    MessageModal: undefined;
  }
}

export const messagesFeature: Feature = {
  slices: { messages: messagesReducer, polls: pollsReducer, push_category: pushCategoryReducer },
  saved: { push_category: { keep: ['excluded', 'onboardedTenants'] } },
  modals: {
    MessageModal: { screen: MessageModal, options: closeHeader },
  },
  sagas: [pushCategoriesSaga, messagesSaga],
};
