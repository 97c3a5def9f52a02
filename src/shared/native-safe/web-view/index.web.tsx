import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { WebPageComponent } from './types';

export const showsPdf: boolean = false;

/** Gives the page the channel that it has on a phone. */
const CHANNEL = `<script>window.ReactNativeWebView={postMessage:function(text){parent.postMessage(text,'*')}}</script>`;

/** The sandbox gives the page an origin of its own: it reaches neither the app nor what the app has stored. */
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
    if (!html || loaded.current === html) return onError?.();
    loaded.current = html;
    onLoad?.();
  }

  return (
    <View style={[styles.fill, style]}>
      <iframe
        ref={frame}
        title={label}
        sandbox="allow-scripts"
        srcDoc={CHANNEL + html}
        onLoad={load}
        style={{ flex: 1, border: 0 }}
      />
    </View>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
