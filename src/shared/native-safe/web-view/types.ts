import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

type Source =
  /** A page that the app made. It speaks by `window.ReactNativeWebView.postMessage(text)`. */
  | { html: string; baseUrl: string }
  /** An own file, where `showsPdf` holds. No script runs, and no other file can be read. */
  | { file: string }
  /** A page of the web, by its http or https address. It may lead on to others, and to nothing but the web. */
  | { url: string };

export const isWebAddress = (url: string) => /^https?:\/\//i.test(url);

export interface WebPageProps {
  source: Source;
  /** What it shows, for a screen reader. */
  label: string;
  /** Two fingers zoom it, as far as its viewport allows, and it stands still at its edges. A browser zooms its whole window. */
  pinchZoom?: boolean;
  onMessage?: (text: string) => void;
  onLoad?: () => void;
  /** It could not be loaded, or is gone. */
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows one page. No link or script leads away from one of the app's own. */
export type WebPageComponent = (props: WebPageProps) => ReactNode;
