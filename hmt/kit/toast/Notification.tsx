/*
 * Feeds the store's current notification to the bar. Closing only dispatches `dismiss`, so the bar
 * stays visible until the store hands down a notification that is no longer visible.
 */
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { notificationActions, notificationSelectors } from '@/hmt/core/store/notification';
import { NotificationBar } from './NotificationBar';

/** The toast bar, bound to the module's store. */
export function Notification({ testID }: { testID?: string }) {
  const dispatch = useModuleDispatch();
  const notification = useModuleSelector(notificationSelectors.getNotification);
  const dismiss = () => void dispatch(notificationActions.dismiss());
  return <NotificationBar notification={notification} onClose={dismiss} testID={testID} />;
}
