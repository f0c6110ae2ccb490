// Phone implementation of the web view, on react-native-webview.
import { WebView as NativeWebView } from 'react-native-webview';
import { PhoneWebView } from './PhoneWebView';
import type { WebViewComponent } from './types';

export const WebView: WebViewComponent = props => <PhoneWebView {...props} Native={NativeWebView} />;
