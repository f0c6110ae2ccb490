import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import type { Feature } from '@/app/core/store/feature';
import { closeHeader } from '@/app/navigation/screenOptions';
import { pushCategoryReducer } from './categories/pushCategories';
import { pushCategoriesSaga } from './categories/pushCategoriesSaga';
import { MessageModal } from './inbox/MessageModal';
import { messagesReducer } from './inbox/messages';
import { messagesSaga } from './inbox/messagesSaga';
import { pollsReducer } from './polls/polls';

declare module '@/app/navigation/routes' {
  interface Routes {
    MessageModal: undefined;
  }
}

const MessagesContainer = lazyScreen(
  async () => (await import('./inbox/MessagesContainer')).MessagesContainer,
);

export const messagesFeature: Feature = {
  slices: { messages: messagesReducer, polls: pollsReducer, push_category: pushCategoryReducer },
  saved: { push_category: { keep: ['excluded', 'onboardedTenants'] } },
  modals: {
    MessageModal: { screen: MessageModal, options: closeHeader },
  },
  containers: { messages: MessagesContainer },
  sagas: [pushCategoriesSaga, messagesSaga],
  preload: { afterTabs: [MessagesContainer] },
};
