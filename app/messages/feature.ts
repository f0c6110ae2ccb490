import { getModalNavigationOptions } from '@/app/navigation/headerOptions';
import type { Feature } from '@/app/shell/feature';
import { lazyScreen } from '@/app/shell/lazyScreen';
import { pushCategoriesSaga } from './categories/pushCategoriesSaga';
import { loadMessagesSaga } from './loadMessages';
import { MessageModal } from './MessageModal';
import { messagesReducer } from './messages';
import { pollsReducer } from './polls';
import { pushCategoryReducer } from './pushCategories';

export const messagesFeature: Feature = {
  slices: { messages: messagesReducer, polls: pollsReducer, push_category: pushCategoryReducer },
  saved: { push_category: { keep: ['excluded', 'onboardedTenants'] } },
  modals: {
    MessageModal: {
      screen: MessageModal,
      options: look => ({ ...getModalNavigationOptions(look.theme)(look), headerShown: true }),
    },
  },
  containers: {
    push_category: lazyScreen(async () => ({
      default: (await import('./PushCategoryContainer')).PushCategoryContainer,
    })),
  },
  workflows: [pushCategoriesSaga, loadMessagesSaga],
};
