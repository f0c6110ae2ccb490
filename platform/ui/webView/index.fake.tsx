// Test implementation of the web view: a `WebView` host element with its props, whose handlers tests call.
import { createElement, useEffect, useEffectEvent, useImperativeHandle } from 'react';
import type { WebViewProps, WebViewSource } from './types';
import { isWebUrl, unsupportedUrlError } from './webUrl';

export const fakeWebView = {
  /** One entry for each time a view was mounted or given another source. */
  loads: [] as WebViewSource[],
  /** The calls on the views' refs. */
  commands: [] as string[],
  reset() {
    this.loads = [];
    this.commands = [];
  },
};

export function WebView({ ref, ...props }: WebViewProps) {
  useImperativeHandle(ref, () => ({
    reload: () => fakeWebView.commands.push('reload'),
    goBack: () => fakeWebView.commands.push('goBack'),
    injectJavaScript: script => fakeWebView.commands.push(`injectJavaScript ${script}`),
    postMessage: data => fakeWebView.commands.push(`postMessage ${data}`),
  }));

  const load = useEffectEvent((source: WebViewSource) => {
    if ('uri' in source && !isWebUrl(source.uri)) props.onError?.(unsupportedUrlError(source.uri));
    else fakeWebView.loads.push(source);
  });
  const sourceJson = JSON.stringify(props.source);
  useEffect(() => load(JSON.parse(sourceJson)), [sourceJson]);

  return createElement('WebView', props);
}
