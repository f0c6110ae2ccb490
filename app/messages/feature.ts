/*
 * Bundles what the app's core needs to run messages, polls and push categories: reducers, sagas,
 * screens and a modal. The screens are wrapped so that their modules are imported on demand, while
 * the reducers and sagas are imported right away.
 */
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import type { Feature } from '@/app/core/store/feature';
import { pushCategoryReducer } from './categories/pushCategories';
import { pushCategoriesSaga } from './categories/pushCategoriesSaga';
import { messagesReducer } from './inbox/messages';
import { messagesSaga } from './inbox/messagesSaga';
import { LazyMessageModalStack, MessageModal } from './message/MessageModal';
import { pollsReducer } from './polls/polls';

/**
 * Undefined: the route takes no parameters.
 */
declare module '@/app/navigation/routes' {
  interface Routes {
    MessageModal: undefined;
  }
}

const MessagesContainer = lazyScreen(
  async () => (await import('./inbox/MessagesContainer')).MessagesContainer,
);

const MessageContainer = lazyScreen(
  async () => (await import('./message/MessageContainer')).MessageContainer,
);
const PollMessage = lazyScreen(async () => (await import('./polls/PollMessage')).PollMessage);

/**
 * The slice key push_category has to match the one declared for RootState. The fields to keep
 * leave out the categories, the modal's state and the permission status.
 */
export const messagesFeature = {
  slices: { messages: messagesReducer, polls: pollsReducer, push_category: pushCategoryReducer },
  saved: { push_category: { keep: ['excluded', 'onboardedTenants'] } },
  modals: { MessageModal },
  containers: { messages: MessagesContainer, message: MessageContainer, poll: PollMessage },
  sagas: [pushCategoriesSaga, messagesSaga],
  preload: { afterTabs: [MessagesContainer, MessageContainer, LazyMessageModalStack] },
} satisfies Feature;
