import { Platform } from 'react-native';
import { WebView } from 'react-native-webview';

import { isWebAddress, type WebPageComponent, type WebPageProps } from './types';

/** Whether a PDF can be given to `WebPage` as a file. */
export const showsPdf: boolean = Platform.OS === 'ios';

/** An iPhone asks about the page's own load too; Android asks only about what would lead away from it. */
function mayLoad(source: WebPageProps['source'], url: string) {
  if ('url' in source) return isWebAddress(url) || url === 'about:blank';
  if (Platform.OS !== 'ios') return false;
  return 'file' in source ? url.startsWith('file:') : url === source.baseUrl || url === 'about:blank';
}

function contentOf(source: WebPageProps['source']) {
  if ('url' in source) return { uri: isWebAddress(source.url) ? source.url : 'about:blank' };
  return 'file' in source ? { uri: source.file } : source;
}

const PINCH_ZOOM = {
  setBuiltInZoomControls: true,
  setDisplayZoomControls: false,
  bounces: false,
  overScrollMode: 'never',
} as const;

export const WebPage: WebPageComponent = ({
  source,
  label,
  pinchZoom,
  onMessage,
  onLoad,
  onError,
  style,
}) => (
  <WebView
    source={contentOf(source)}
    allowingReadAccessToURL={'file' in source ? source.file : undefined}
    javaScriptEnabled={!('file' in source)}
    onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
    // What this list leaves out is not refused: the library hands it to the phone's browser.
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={({ url }) => mayLoad(source, url)}
    setSupportMultipleWindows={false}
    allowsLinkPreview={false}
    {...(pinchZoom && PINCH_ZOOM)}
    onLoad={onLoad}
    onError={onError}
    onRenderProcessGone={onError}
    onContentProcessDidTerminate={onError}
    accessibilityLabel={label}
    style={style}
  />
);
