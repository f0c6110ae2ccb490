// Delivers a message to a page. react-native-webview's own call targets the document on Android but the window on iOS.
export const messageScript = (data: string) =>
  `window.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(data)} })); true;`;
