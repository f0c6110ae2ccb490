// The page that the editor's web view shows. It gets the HTML as a message, since members may have written scripts
// into it: they stay in the text, and never run.

const style = `
  :root { color-scheme: light; }
  body { margin: 0; }
  #editor {
    box-sizing: border-box;
    min-height: var(--min-height);
    padding-top: 12px;
    font: 16px/20px system-ui, sans-serif;
    color: var(--color);
    background: var(--background-color);
    outline: none;
    overflow-wrap: break-word;
  }
  #editor[data-empty]::before {
    content: attr(aria-placeholder);
    position: absolute;
    color: var(--placeholder-color);
    pointer-events: none;
  }
  p, h1, h2, h3, h4, h5, h6 { margin: 0 0 12px; }
  ul, ol { margin: 4px 0; padding-left: 24px; }
  blockquote { margin: 8px 0; padding-left: 12px; border-left: 3px solid var(--placeholder-color); }
  a { color: inherit; }
  img { max-width: 100%; }
  /* The app doesn't show these either. */
  iframe, object, embed, svg, video, audio, canvas, dialog { display: none; }
`;

const script = `(() => {
  const editor = document.getElementById('editor');
  const selection = getSelection();
  const post = message => window.ReactNativeWebView.postMessage(JSON.stringify(message));
  const commands = {
    bold: 'bold',
    italic: 'italic',
    orderedList: 'insertOrderedList',
    unorderedList: 'insertUnorderedList',
  };
  let range;
  let lastFormats;

  const isBlank = () => !editor.textContent.trim() && !editor.querySelector('img');
  const showPlaceholder = () => editor.toggleAttribute('data-empty', isBlank() && !editor.querySelector('li'));

  function reportSelection() {
    if (!selection.rangeCount || !editor.contains(selection.anchorNode)) return;
    range = selection.getRangeAt(0);
    const formats = Object.keys(commands).filter(format => document.queryCommandState(commands[format]));
    if (formats.join() === lastFormats) return;
    lastFormats = formats.join();
    post({ type: 'selection', formats });
  }

  function run(command, value) {
    if (document.activeElement !== editor || !document.hasFocus()) {
      const lastRange = range;
      window.focus();
      editor.focus();
      if (lastRange) {
        selection.removeAllRanges();
        selection.addRange(lastRange);
      } else {
        selection.selectAllChildren(editor);
        selection.collapseToEnd();
      }
    }
    document.execCommand(command, false, value);
    reportSelection();
  }

  function createLink(text, address) {
    const link = document.createElement('a');
    link.href = address;
    link.textContent = text || String(range ?? '') || address;
    return link.outerHTML;
  }

  const receivers = {
    style({ style, label, placeholder, autoCapitalize }) {
      const { style: root } = document.documentElement;
      root.setProperty('--color', style.color);
      root.setProperty('--placeholder-color', style.placeholderColor);
      root.setProperty('--background-color', style.backgroundColor);
      root.setProperty('--min-height', style.minHeight + 'px');
      editor.setAttribute('aria-label', label);
      editor.setAttribute('aria-placeholder', placeholder);
      editor.autocapitalize = autoCapitalize;
    },
    content({ html }) {
      const template = document.createElement('template');
      template.innerHTML = html;
      // One that refreshes the page would leave it.
      for (const meta of template.content.querySelectorAll('meta')) meta.remove();
      editor.replaceChildren(template.content);
      range = undefined;
      showPlaceholder();
    },
    format: ({ format }) => run(commands[format]),
    link: ({ text, address }) => run('insertHTML', createLink(text, address)),
    blur: () => editor.blur(),
    sync: post,
  };
  addEventListener('message', event => {
    // The app's messages have no source; those of a frame in the text do.
    if (event.source) return;
    const message = JSON.parse(event.data);
    receivers[message.type](message);
  });

  editor.addEventListener('focus', () => post({ type: 'focus' }));
  editor.addEventListener('blur', () => post({ type: 'blur' }));
  editor.addEventListener('input', () => {
    showPlaceholder();
    post({ type: 'change', html: isBlank() ? '' : editor.innerHTML });
  });
  editor.addEventListener('beforeinput', event => {
    if (event.inputType !== 'insertFromPaste' && event.inputType !== 'insertFromDrop') return;
    // Pasted markup has fonts and colors that nobody else would see.
    event.preventDefault();
    document.execCommand('insertText', false, event.dataTransfer.getData('text/plain'));
  });
  document.addEventListener('selectionchange', reportSelection);
  new ResizeObserver(() => post({ type: 'height', height: editor.offsetHeight })).observe(editor);
  post({ type: 'ready' });
})();`;

/**
 * The nonce marks the page's own style and script. Nothing else runs, not even the handlers in the text. The web
 * view's bridge needs 'unsafe-eval', and browsers can't format text without inline styles.
 */
export const createEditorPage = (nonce: string) => `<!doctype html>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; img-src http: https:; style-src 'nonce-${nonce}'; style-src-attr 'unsafe-inline'; script-src 'nonce-${nonce}' 'unsafe-eval'; base-uri 'none'; form-action 'none'">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<title>Editor</title>
<style nonce="${nonce}">${style}</style>
<div id="editor" contenteditable="true" role="textbox" aria-multiline="true"></div>
<script nonce="${nonce}">${script}</script>`;
