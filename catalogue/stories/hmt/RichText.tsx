/*
 * Shows formatted text both being edited and being displayed. The editor story keeps the field's
 * latest HTML in state and renders it again below the field, so an edit can be compared with its
 * result at once. Other stories vary the starting text and the toolbar, and one feeds in markup
 * full of scripts.
 */
import { useState } from 'react';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';
import { HtmlInputField, type HtmlInputFieldProps } from '@/hmt/kit/forms/HtmlInputField';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { ScreenScrollView } from '@/hmt/kit/primitives/ScreenScrollView';
import { HtmlView } from '@/hmt/kit/richText/HtmlView';
import { moduleStories } from './moduleStories';

/**
 * Covers headings, inline styles, a nested list, a quote, a picture, and both a web and a mail
 * link.
 */
const invitation = `<h2>Harbour supper</h2>
<p>Bring <b>a cup</b>, <i>a chair</i> and <u>somebody new</u>.<br>We start when the soup is hot.</p>
<ol><li>Soup<ul><li>Leek</li><li>Pumpkin</li></ul></li><li>Bread, and whatever you have left over from the week</li></ol>
<blockquote>Everybody who came last year came twice.</blockquote>
<img src="${pictureUrl('lighthouse/harbour-summer-evening/nat.jpg')}" alt="The harbour on a summer evening">
<p>Read <a href="https://harbour.example/supper">the whole plan</a>, or write to us:</p>
<p><a href="mailto:supper@harbour.example">supper@harbour.example</a></p>`;

/** Wherever this runs, it shows in the browser's console. */
const attack = "console.error('Attacked')";

/**
 * The scripts, handlers and the link all carry the same logging call, so one that runs leaves a
 * line in the console. The style rule would hide the whole page and the refresh would leave it.
 * The b tag at the end is never closed.
 */
const hostileHtml = `<script>${attack}</script><style>* { display: none }</style>
<p onclick="${attack}">Only this text is left.</p>
<img src="data:," onerror="${attack}"><svg onload="${attack}"></svg>
<iframe srcdoc="<script>${attack}</script>"></iframe><meta http-equiv="refresh" content="0;url=data:,">
<p><a href="javascript:${attack}">A link that does nothing</a> <b>and an open tag`;

function Editor(props: HtmlInputFieldProps) {
  const { initialValue = '' } = props;
  // Starts from the same text as the field, so the view below gets the raw initial HTML on the
  // first render, before the field reports a change.
  const [html, setHtml] = useState(initialValue);
  // The props are spread last on the field, so a story can override a default such as
  // alwaysShowToolbar. An empty string shows the "No text yet" line in place of the view.
  return (
    <ScreenScrollView keyboardShouldPersistTaps="handled" padBottom paddingTop>
      <HtmlInputField
        alwaysShowToolbar
        label="Description"
        maxCharacterCount={500}
        onChange={setHtml}
        placeholder="Add a description..."
        renderDivider={isToolbarVisible => isToolbarVisible && <Divider />}
        toolbarActions={['bold', 'italic', 'orderedList', 'unorderedList', 'link', 'keyboard']}
        {...props}
      />
      <Box margin testID="result">
        {html ? <HtmlView body={html} /> : <KitText color="tertiaryText">No text yet</KitText>}
      </Box>
    </ScreenScrollView>
  );
}

const View = () => (
  <ScreenScrollView padBottom>
    <Box margin>
      <HtmlView body={invitation} />
    </Box>
  </ScreenScrollView>
);

export const richTextStories = moduleStories('Church management|Rich text', {
  Editor: () => <Editor />,
  'Toolbar on focus': () => <Editor alwaysShowToolbar={false} initialValue="<b>Soup</b> at seven" />,
  View,
  'Hostile HTML': () => <Editor initialValue={hostileHtml} />,
});
