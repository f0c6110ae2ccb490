// A rich-text editor in a web view.
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { TextButton } from '@/hmt/kit/press/TextButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { isIos } from '@/hmt/kit/style/platform';
import { delay } from '@/lib/async/delay';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { WebView } from '@/platform/ui/webView';
import type { WebViewHandle } from '@/platform/ui/webView/types';
import { newUuid } from '@/platform/uuid';
import { createEditorPage } from './editorPage';
import { type AppMessage, type EditorStyle, readPageMessage, type TextFormat } from './messages';

/** How long to wait for a page that may have frozen, in milliseconds. */
const SYNC_TIMEOUT = 5000;

export interface RichTextEditorHandle {
  /**
   * Waits for keystrokes that the page hasn't reported yet, and for their `onChange`. On a busy phone, a press on
   * "Save" can overtake them.
   */
  getContent(): Promise<string>;
  setContent(html: string): void;
  /** Also hides the keyboard. */
  blur(): void;
  /** At the cursor, or in place of the selected text. Without a text, the link shows its address. */
  insertLink(text: string, address: string): void;
  /** Switches a format of the selected text on or off. */
  toggleFormat(format: TextFormat): void;
}

export interface RichTextEditorProps {
  ref?: Ref<RichTextEditorHandle>;
  /** Later changes of it are ignored. */
  initialContent?: string;
  editorStyle: EditorStyle;
  placeholder?: string;
  accessibilityLabel?: string;
  autoCapitalize?: 'none' | 'sentences' | 'words' | 'characters';
  onChange?: (html: string) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Gets the formats of the selected text. */
  onSelectionChange?: (formats: TextFormat[]) => void;
  testID?: string;
}

export function RichTextEditor({
  ref,
  initialContent = '',
  editorStyle,
  placeholder = '',
  accessibilityLabel = placeholder || 'Text',
  autoCapitalize = 'sentences',
  onChange,
  onFocus,
  onBlur,
  onSelectionChange,
  testID,
}: RichTextEditorProps) {
  const webView = useRef<WebViewHandle>(null);
  const [page] = useState(() => createEditorPage(newUuid()));
  const [hasFailed, setHasFailed] = useState(false);
  const [contentHeight, setContentHeight] = useState(0);
  /** A page that loads again gets the latest text. */
  const content = useRef(initialContent);
  const hasBeenReady = useRef(false);
  const pendingSyncs = useRef<(() => void)[]>([]);

  const send = (message: AppMessage) => webView.current?.postMessage(JSON.stringify(message));
  const sendContent = () => send({ type: 'content', html: content.current });
  const sendStyle = useStableCallback(() =>
    send({ type: 'style', style: editorStyle, label: accessibilityLabel, placeholder, autoCapitalize }),
  );
  const styleJson = JSON.stringify([editorStyle, accessibilityLabel, placeholder, autoCapitalize]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the style is sent again when it has changed.
  useEffect(() => void sendStyle(), [styleJson, sendStyle]);

  useImperativeHandle(ref, () => ({
    async getContent() {
      if (webView.current && hasBeenReady.current) {
        const answer = new Promise<void>(resolve => pendingSyncs.current.push(resolve));
        send({ type: 'sync' });
        await Promise.race([answer, delay(SYNC_TIMEOUT)]);
      }
      return content.current;
    },
    setContent(html) {
      content.current = html;
      sendContent();
    },
    blur: () => send({ type: 'blur' }),
    insertLink: (text, address) => send({ type: 'link', text, address }),
    toggleFormat: format => send({ type: 'format', format }),
  }));

  function receive(data: string) {
    const message = readPageMessage(data);
    switch (message?.type) {
      case 'ready':
        hasBeenReady.current = true;
        sendStyle();
        sendContent();
        // Nothing has been typed in this page, and the one before it won't answer.
        for (const finish of pendingSyncs.current.splice(0)) finish();
        break;
      case 'change':
        if (message.html === content.current) break;
        content.current = message.html;
        onChange?.(message.html);
        break;
      case 'selection':
        onSelectionChange?.(message.formats);
        break;
      case 'height':
        setContentHeight(message.height);
        break;
      case 'sync':
        pendingSyncs.current.shift()?.();
        break;
      case 'focus':
        onFocus?.();
        break;
      case 'blur':
        onBlur?.();
        break;
    }
  }

  const { minHeight, backgroundColor } = editorStyle;
  // On Android the editor grows with its text; on an iPhone the text scrolls in it.
  const height = isIos() ? minHeight : Math.max(minHeight, contentHeight);
  if (hasFailed) {
    return (
      <Box backgroundColor={backgroundColor} center height={height}>
        <TextButton onPress={() => setHasFailed(false)} secondary text="retry" />
      </Box>
    );
  }
  return (
    <WebView
      ref={webView}
      backgroundColor={backgroundColor}
      label={accessibilityLabel}
      onError={() => setHasFailed(true)}
      onMessage={receive}
      // A link in the text is edited, not followed.
      onShouldStartLoadWithRequest={() => false}
      source={{ html: page }}
      style={{ height }}
      testID={testID}
    />
  );
}
