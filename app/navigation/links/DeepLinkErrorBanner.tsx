/*
 * Shows the stored message of a failed deep link as a red banner; a press dispatches
 * `clearDeepLinkError`, which empties the message, and the banner goes with it.
 */
import { Banner } from '../../design/alerts/Banner';
import { topBannerStyles } from '../../design/alerts/topBannerStyles';
import { Colors } from '../../design/tokens/colors';
import { useAppDispatch, useAppSelector } from '../../shell/hooks';
import { DeepLinkFetchStatus } from '../names';
import { clearDeepLinkError, getDeepLinkRouteErrorMsg, getDeepLinkRouteStatus } from '../navigation';

/** Tells that a link leads to nothing, until it is pressed or its time is over. */
export function DeepLinkErrorBanner() {
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector(getDeepLinkRouteStatus) === DeepLinkFetchStatus.ERROR;
  const message = useAppSelector(getDeepLinkRouteErrorMsg);
  // Both checks are needed: clearing the error empties only the message and leaves the status at
  // ERROR.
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
