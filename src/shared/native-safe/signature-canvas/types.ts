import type { Ref } from 'react';

/** Each call is answered by a report, when the canvas is well. */
export interface Lienzo {
  /** Answered by `onDrawing` or `onEmpty`. */
  read: () => void;
  /** Answered by `onContent`. */
  probe: () => void;
  clear: () => void;
}

export interface LienzoFirmaProps {
  ref?: Ref<Lienzo>;
  onLoadEnd: () => void;
  /** A stroke has begun. */
  onBegin: () => void;
  /** A stroke has ended. */
  onEnd: () => void;
  onContent: () => void;
  /** The drawing, trimmed to its bounds, as the data URL of a PNG picture. */
  onDrawing: (picture: string) => void;
  onEmpty: () => void;
  onError: (message: string) => void;
}

export const PEN = { color: '#000000', background: '#ffffff', dot: 2, min: 1, max: 3 };
