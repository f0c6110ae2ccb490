// Web implementation of the web view: a sandboxed frame. The app's origin holds the tokens and the databases, so
// a page must never get `allow-same-origin`, popups or top navigation.
import { type CSSProperties, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { phone } from '@/platform/simulated/phone';
import { getTextSize } from '@/platform/ui/text';
import { readBridgeMessage, readSentForm, runInFrame, textSizeScript } from './bridge';
import { createFrameSession, type FramePage } from './frameSession';
import { messageScript } from './messageScript';
import type { LoadError, LoadRequest, NavigationState, WebViewProps } from './types';
import { isWebUrl } from './webUrl';

/** A phone pauses a page's videos when the user leaves the app. */
const pauseVideosScript = "document.querySelectorAll('video').forEach(video => video.pause());";

const focusPermission = 'focus-without-user-activation';

/**
 * From version 158 on, Chrome gives a page the focus after a press beside it, such as on the editor's toolbar, only if
 * its frame has this permission. Browsers that don't know it would log a warning.
 */
const needsFocusPermission =
  (document as { featurePolicy?: { features(): string[] } }).featurePolicy
    ?.features()
    .includes(focusPermission) ?? false;

const enabledKeys = (switches: Record<string, boolean>) => Object.keys(switches).filter(key => switches[key]);

export function WebView({
  ref,
  source,
  label,
  injectedJavaScript,
  javaScriptEnabled = true,
  scrollEnabled = true,
  mediaPlaybackRequiresUserAction = true,
  allowsFullscreenVideo = false,
  allowsDialogs = false,
  backgroundColor = 'white',
  style = styles.fill,
  testID,
  ...events
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [page, setPage] = useState<FramePage>();
  const [loadedPage, setLoadedPage] = useState<FramePage>();
  const listener = {
    onPage: setPage,
    onLoadStart: useStableCallback((request: LoadRequest) => events.onLoadStart?.(request)),
    onLoad: useStableCallback((request: LoadRequest) => events.onLoad?.(request)),
    onError: useStableCallback((error: LoadError) => events.onError?.(error)),
    onNavigationStateChange: useStableCallback((state: NavigationState) =>
      events.onNavigationStateChange?.(state),
    ),
  };
  const [session] = useState(() => createFrameSession(listener));

  const isHtml = 'html' in source;
  const content = isHtml ? source.html : source.uri;
  useEffect(() => {
    session.start(isHtml ? { html: content } : { uri: content });
    return session.stop;
  }, [session, isHtml, content]);

  function injectJavaScript(script: string) {
    const target = frame.current?.contentWindow;
    if (target && page?.html !== undefined) runInFrame(target, script);
  }
  useImperativeHandle(ref, () => ({
    reload: session.reload,
    goBack: session.goBack,
    injectJavaScript,
    postMessage: data => injectJavaScript(messageScript(data)),
  }));

  const followPhone = useEffectEvent(() => {
    injectJavaScript(textSizeScript(getTextSize()));
    if (!phone.state.isInForeground) injectJavaScript(pauseVideosScript);
  });
  useEffect(() => phone.subscribe(() => followPhone()), []);

  const isShown = (page: MessageEventSource | null) => !!page && page === frame.current?.contentWindow;
  const receive = useStableCallback((data: unknown, sender: MessageEventSource | null) => {
    const message = readBridgeMessage(data);
    if (!message) return;
    const { type, value } = message;
    if (!isShown(sender)) {
      if (type === 'message') events.onLateMessage?.(value);
      return;
    }
    const mayLoad = (url: string) =>
      (events.onShouldStartLoadWithRequest?.({ url }) ?? true) && isWebUrl(url);
    if (type === 'message') events.onMessage?.(value);
    else if (type === 'title') session.setTitle(value);
    else if (type === 'form') {
      const form = readSentForm(value);
      if (form && mayLoad(form.url)) session.send(form);
    } else if (mayLoad(value)) session.follow(value);
  });
  const connect = useEffectEvent(({ source: sender, ports: [port] }: MessageEvent) => {
    // Every sandboxed frame has the origin "null", so only the source tells them apart.
    if (!port || !isShown(sender)) return;
    // Unlike a window's messages, a port's keep arriving when the frame has been removed.
    port.onmessage = ({ data }) => receive(data, sender);
  });
  useEffect(() => {
    const onMessage = (event: MessageEvent) => connect(event);
    window.addEventListener('message', onMessage);
    return () => window.removeEventListener('message', onMessage);
  }, []);

  const sandbox = enabledKeys({
    'allow-scripts': javaScriptEnabled,
    'allow-forms': true,
    'allow-modals': allowsDialogs,
  });
  const permissions = enabledKeys({
    'autoplay *': !mediaPlaybackRequiresUserAction,
    'fullscreen *': allowsFullscreenVideo,
    [`${focusPermission} *`]: needsFocusPermission,
  });

  return (
    <View style={[style, { backgroundColor }]} testID={testID}>
      {page && (
        <iframe
          // A new frame for each page: navigating the old one would add to the browser's own history.
          key={page.id}
          ref={frame}
          title={label}
          aria-busy={page !== loadedPage}
          sandbox={sandbox.join(' ')}
          allow={permissions.join('; ')}
          scrolling={scrollEnabled ? undefined : 'no'}
          style={frameStyle}
          {...(page.html === undefined ? { src: page.url } : { srcDoc: page.html })}
          onLoad={() => {
            if (injectedJavaScript) injectJavaScript(injectedJavaScript);
            setLoadedPage(page);
            session.finishLoad(page);
          }}
        />
      )}
    </View>
  );
}

const frameStyle: CSSProperties = { position: 'absolute', width: '100%', height: '100%', border: 0 };

const styles = StyleSheet.create({ fill: { flex: 1 } });
