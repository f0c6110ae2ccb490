// Who decides whether a web page opens.
import type { Behaviour } from './checkBehaviours';

export const webPages: Behaviour[] = [
  {
    rule: "Android opens a page when the app hasn't decided within 250 milliseconds.",
    files: {
      'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebViewClient.java':
        '0d8f2bb82ad7bcdb',
    },
  },
  {
    rule: 'An iPhone also asks about a page that the app itself opens, and waits for as long as it takes.',
    files: {
      'react-native-webview/apple/RNCWebViewImpl.m': '914be19ece069976',
    },
  },
];
