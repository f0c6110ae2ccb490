// A web view as tall as its page, so that the item's screen scrolls as one.
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from '@/platform/ui/webView';
import { isLegacyPage } from './pageDocument';
import { interceptRedirects, type LinkProps, onShouldStartLoadWithRequest } from './pageLinks';
import { type BlankReport, readPageMessage } from './pageMessages';

const initialHeight = 50;

interface Props {
  /** Absent until the page is built. */
  html?: string;
  label: string;
  links: LinkProps;
  allowsDialogs?: boolean;
  /** A stale report comes from a page that has already been replaced or closed. */
  onBlankReport?(report: BlankReport, isLate?: boolean): void;
  /** Shown over the page. */
  children?: ReactNode;
}

export function AutoHeightPage({ html, label, links, allowsDialogs, onBlankReport, children }: Props) {
  const [height, setHeight] = useState(initialHeight);

  function onMessage(data: string) {
    const { height: reported, blank } = readPageMessage(data);
    if (reported !== undefined && (reported > 0 || !isLegacyPage)) setHeight(reported);
    if (blank) onBlankReport?.(blank);
  }

  function onLateMessage(data: string) {
    const { blank } = readPageMessage(data);
    if (blank) onBlankReport?.(blank, true);
  }

  return (
    <View style={[styles.page, { height }]} testID="page">
      {html !== undefined && (
        <WebView
          source={{ html }}
          label={label}
          injectedJavaScript={interceptRedirects}
          onShouldStartLoadWithRequest={onShouldStartLoadWithRequest(links)}
          onMessage={onMessage}
          onLateMessage={onLateMessage}
          allowsDialogs={allowsDialogs}
          scrollEnabled={false}
          scalesPageToFit={false}
          automaticallyAdjustContentInsets={false}
          backgroundColor={isLegacyPage ? undefined : 'transparent'}
        />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { marginVertical: 10 } });
