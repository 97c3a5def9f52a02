import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { isWebAddress, type WebPageComponent } from './types';

export const showsPdf: boolean = false;

/** Gives the page the channel that it has on a phone. */
const CHANNEL = `<script>window.ReactNativeWebView={postMessage:function(text){parent.postMessage(text,'*')}}</script>`;

/**
 * The sandbox gives a page that the app made an origin of its own: it reaches neither the app nor what the app has
 * stored. A page of the web keeps the origin that it has, which it needs to talk to its server.
 */
export const WebPage: WebPageComponent = ({ source, label, onMessage, onLoad, onError, style }) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const loaded = useRef<string | null>(null);
  const html = 'html' in source ? source.html : '';

  const hear = useEffectEvent(({ source: sender, data }: MessageEvent) => {
    if (sender === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  // A frame cannot be kept from leaving its page. A second load says that it has.
  function load() {
    if ('url' in source) return onLoad?.();
    if (!html || loaded.current === html) return onError?.();
    loaded.current = html;
    onLoad?.();
  }

  return (
    <View style={[styles.fill, style]}>
      <iframe
        ref={frame}
        title={label}
        {...('url' in source
          ? {
              sandbox: 'allow-scripts allow-forms allow-same-origin',
              src: isWebAddress(source.url) ? source.url : 'about:blank',
            }
          : { sandbox: 'allow-scripts', srcDoc: CHANNEL + html })}
        onLoad={load}
        style={{ flex: 1, border: 0 }}
      />
    </View>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
