// A form of the church's site, opened with the user signed in. It is done when it leads to the site's root.
import { useEffect, useRef, useState } from 'react';
import { getMagicLink } from '@/hmt/core/auth/signIn';
import { Color } from '@/hmt/core/host/colors';
import { useModuleDispatch } from '@/hmt/core/store/context';
import { useErrorNotification } from '@/hmt/core/store/notification';
import { useStatusBar } from '@/hmt/kit/feedback/useStatusBar';
import { useHeaderDimensions } from '@/hmt/kit/header/useHeaderDimensions';
import { Modal } from '@/hmt/kit/modal/Modal';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { WebView } from '@/platform/ui/webView';
import type { LoadRequest, WebViewHandle } from '@/platform/ui/webView/types';

interface Props {
  isVisible: boolean;
  onClose(): void;
  formUrl: string;
  /** The form was sent. */
  onDone(): void;
  onCancel(): void;
}

/** From the page's report that it is there until it is shown, in milliseconds. */
const UNCOVER_DELAY = 500;

/** With a "/" at its end. */
const getSiteRoot = (url: string) => `${/^https?:\/\/[^/?#]+/.exec(url)?.[0] ?? ''}/`;

const BAR_COLOR = '#212121';

const script = `
window.HMT_PUB_SUB?.subscribe('FORM_CANCELLED', () => window.ReactNativeWebView.postMessage('FORM_CANCELLED'));
window.ReactNativeWebView.postMessage('DONE_LOADING');`;

export function FormWebViewModal({ isVisible, onClose, ...form }: Props) {
  return (
    <Modal
      backgroundColor={Color.cardBackground}
      hideHeader
      isVisible={isVisible}
      onClose={() => {
        form.onCancel();
        onClose();
      }}
      variant="fullScreen"
    >
      <FormPage {...form} onClose={onClose} />
    </Modal>
  );
}

/** Mounted anew by each opening. */
function FormPage({ formUrl, onDone, onCancel, onClose }: Omit<Props, 'isVisible'>) {
  const dispatch = useModuleDispatch();
  const showError = useErrorNotification();
  const { height, baseHeight } = useHeaderDimensions();
  const webView = useRef<WebViewHandle>(null);
  const [link, setLink] = useState('');
  const [isCovered, setIsCovered] = useState(true);
  const hasEnded = useRef(false);
  const uncovering = useRef<ReturnType<typeof setTimeout>>(undefined);
  useStatusBar({ barStyle: 'light-content' });

  /** The page stays covered while the modal leaves, since it may already be another one. */
  const end = useStableCallback((report: () => void) => {
    if (hasEnded.current) return;
    hasEnded.current = true;
    clearTimeout(uncovering.current);
    setIsCovered(true);
    report();
    onClose();
  });
  const fail = useStableCallback(() =>
    end(() => {
      showError('The form could not be opened. Please try again.');
      onCancel();
    }),
  );

  const siteRoot = getSiteRoot(formUrl);
  useEffect(() => {
    let isCurrent = true;
    const address = `${formUrl}?from=${encodeURIComponent(siteRoot)}`;
    void dispatch(getMagicLink, address).then(signedIn => {
      if (!isCurrent) return;
      if (signedIn) setLink(signedIn);
      else fail();
    });
    return () => {
      isCurrent = false;
      clearTimeout(uncovering.current);
    };
  }, [dispatch, fail, formUrl, siteRoot]);

  const handleLoadStart = ({ url }: LoadRequest) => {
    if (url === siteRoot) end(onDone);
  };
  const handleLoad = ({ url }: LoadRequest) => {
    if (url.startsWith(formUrl)) webView.current?.injectJavaScript(script);
  };
  const handleMessage = (message: string) => {
    if (message === 'FORM_CANCELLED') end(onCancel);
    if (message !== 'DONE_LOADING' || hasEnded.current) return;
    clearTimeout(uncovering.current);
    uncovering.current = setTimeout(() => setIsCovered(false), UNCOVER_DELAY);
  };

  return (
    <Box flex>
      <Box backgroundColor={BAR_COLOR} height={height} justifyContent="flex-end" paddingHorizontal>
        <Box height={baseHeight} horizontal alignItems="center">
          <IconButton accessibilityLabel="Close" diameter={24} name="Close" onPress={() => end(onCancel)} />
        </Box>
      </Box>
      <Box flex>
        {link !== '' && (
          <WebView
            isPrivate
            label="Registration form"
            onError={fail}
            onLoad={handleLoad}
            onLoadStart={handleLoadStart}
            onMessage={handleMessage}
            // Its link works only once.
            onTerminated={fail}
            ref={webView}
            source={{ uri: link }}
          />
        )}
        {isCovered && (
          <Box backgroundColor={Color.cardBackground} center fullScreen testID="formCover">
            <LoadingIndicator size="large" />
          </Box>
        )}
      </Box>
    </Box>
  );
}
