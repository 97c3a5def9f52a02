/*
 * Wraps the browser's canvas so that its reports can be held back. Commands given through the ref
 * are passed on in either case, and so are the loading and error callbacks; the other reports go
 * through a check of the state first.
 */
import { useImperativeHandle, useRef } from 'react';

import { standIn } from '../standIn.e2e';
import { BrowserLienzo } from './BrowserLienzo';
import type { Lienzo, LienzoFirmaProps } from './types';

export type { Lienzo, LienzoFirmaProps } from './types';

/** A canvas that loads and then says nothing for as long as the journey wants. */
const device = standIn('signature-canvas', { silent: false });

function unlessSilent<Args extends unknown[]>(report: (...args: Args) => void) {
  return (...args: Args) => {
    // Looked up when the report comes, not when the component renders, so silence can begin or end
    // under a canvas already shown.
    if (!device.state.silent) report(...args);
  };
}

export function LienzoFirma({ ref, onLoadEnd, onError, ...reports }: LienzoFirmaProps) {
  const canvas = useRef<Lienzo>(null);
  useImperativeHandle(ref, () => ({
    read: () => canvas.current?.read(),
    probe: () => canvas.current?.probe(),
    clear: () => canvas.current?.clear(),
  }));
  return (
    <BrowserLienzo
      ref={canvas}
      onLoadEnd={onLoadEnd}
      onError={onError}
      onBegin={unlessSilent(reports.onBegin)}
      onEnd={unlessSilent(reports.onEnd)}
      onContent={unlessSilent(reports.onContent)}
      onDrawing={unlessSilent(reports.onDrawing)}
      onEmpty={unlessSilent(reports.onEmpty)}
    />
  );
}
