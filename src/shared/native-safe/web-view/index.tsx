import { Platform } from 'react-native';
import { WebView } from 'react-native-webview';

import type { WebPageComponent, WebPageProps } from './types';

/** Whether a PDF can be given to `WebPage` as a file. */
export const showsPdf: boolean = Platform.OS === 'ios';

/** An iPhone asks about the page's own load too; Android asks only about what would lead away from it. */
function isOwnLoad(source: WebPageProps['source'], url: string) {
  if (Platform.OS !== 'ios') return false;
  return 'file' in source ? url.startsWith('file:') : url === source.baseUrl || url === 'about:blank';
}

export const WebPage: WebPageComponent = ({ source, label, onMessage, onLoad, onError, style }) => (
  <WebView
    source={'file' in source ? { uri: source.file } : source}
    allowingReadAccessToURL={'file' in source ? source.file : undefined}
    javaScriptEnabled={'html' in source}
    onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
    // What this list leaves out is not refused: the library hands it to the phone's browser.
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={({ url }) => isOwnLoad(source, url)}
    setSupportMultipleWindows={false}
    allowsLinkPreview={false}
    onLoad={onLoad}
    onError={onError}
    onRenderProcessGone={onError}
    onContentProcessDidTerminate={onError}
    accessibilityLabel={label}
    style={style}
  />
);
