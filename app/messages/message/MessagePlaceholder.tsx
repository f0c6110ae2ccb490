import { LoadingView } from '@/app/design/basics/LoadingView';

/** Shown while a message loads. */
export const MessagePlaceholder = () => <LoadingView />;
