/*
 * Shows the stored error of a deep link as a banner, and nothing unless the status is ERROR and
 * there is a message. It has no timer of its own: a press dispatches clearDeepLinkError, the same
 * action that deepLinkSaga puts 8000 ms after the error.
 */
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { Banner } from '@/app/design/alerts/Banner';
import { topBannerStyles } from '@/app/design/alerts/topBannerStyles';
import { Colors } from '@/app/design/tokens/colors';
import { DeepLinkFetchStatus } from '@/app/navigation/names';
import {
  clearDeepLinkError,
  getDeepLinkRouteErrorMsg,
  getDeepLinkRouteStatus,
} from '@/app/navigation/navigation';

/** Banner for a deep link without a target, shown until it is pressed or times out. */
export function DeepLinkErrorBanner() {
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector(getDeepLinkRouteStatus) === DeepLinkFetchStatus.ERROR;
  const message = useAppSelector(getDeepLinkRouteErrorMsg);
  if (!hasFailed || !message) return null;
  return (
    <Banner
      text={message}
      backgroundColor={Colors.RED}
      onPress={() => dispatch(clearDeepLinkError())}
      containerStyle={topBannerStyles.touchableContainer}
    />
  );
}
