import { useRef } from 'react';
import { Platform } from 'react-native';
import { WebView } from 'react-native-webview';

import { isWebAddress, type WebPageComponent, type WebPageProps } from './types';

/** Whether a PDF can be given to `WebPage` as a file. */
export const showsPdf: boolean = Platform.OS === 'ios';

/**
 * Android asks only about what would lead away from the page. An iPhone asks first about the page's own load, by its
 * own spelling of `baseUrl`: without capitals or ":443", and with other letters for an "ñ".
 */
function useMayLoad(source: WebPageProps['source']) {
  const own = useRef<string>(null);
  return ({ url }: { url: string }) => {
    if ('url' in source) return isWebAddress(url) || url === 'about:blank';
    if (Platform.OS !== 'ios') return false;
    if ('file' in source) return url.startsWith('file:');
    if (url === 'about:blank') return true;
    if (own.current === null) own.current = url;
    return url === own.current;
  };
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
}) => {
  const mayLoad = useMayLoad(source);
  return (
    <WebView
      source={contentOf(source)}
      allowingReadAccessToURL={'file' in source ? source.file : undefined}
      javaScriptEnabled={!('file' in source)}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
      // What this list leaves out is not refused: the library hands it to the phone's browser.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={mayLoad}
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
};
