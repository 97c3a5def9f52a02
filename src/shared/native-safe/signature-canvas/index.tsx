import { useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import SignatureCanvas, { type SignatureViewRef } from 'react-native-signature-canvas';

import { type LienzoFirmaProps, PEN } from './types';

export type { Lienzo, LienzoFirmaProps } from './types';

const PAGE_STYLE = `
  html, body { width: 100%; height: 100%; margin: 0; padding: 0; background: #ffffff; }
  .m-signature-pad { margin: 0; border: 0; box-shadow: none; background: #ffffff; }
  .m-signature-pad--body { position: absolute; inset: 0; margin: 0; padding: 0; border: 0; }
  .m-signature-pad--body canvas { width: 100%; height: 100%; border-radius: 0; box-shadow: none; }
  .m-signature-pad--footer { display: none; }
`;

/** Keeps the drawing surface as large as it is shown: a sheet that opens gives the page its size late. */
const PAGE_SCRIPT = `
  (function () {
    if (window.kovriFits) return;
    window.kovriFits = true;
    function fit() {
      try {
        if (typeof resizeCanvas === 'function') resizeCanvas();
        // A surface of a new size is transparent until it is cleared.
        if (signaturePad.isEmpty()) signaturePad.clear();
      } catch (error) {}
    }
    fit();
    window.addEventListener('resize', fit);
    var surface = document.querySelector('canvas');
    if (window.ResizeObserver && surface) new ResizeObserver(fit).observe(surface);
  })();
  true;
`;

const nothing = () => <View />;

/** A canvas in a web view: the phone has no drawing surface of its own. */
export function LienzoFirma({ ref, onContent, onDrawing, onError, ...reports }: LienzoFirmaProps) {
  const page = useRef<SignatureViewRef>(null);
  useImperativeHandle(ref, () => ({
    read: () => page.current?.readSignature(),
    probe: () => page.current?.getData(),
    clear: () => page.current?.clearSignature(),
  }));
  return (
    <SignatureCanvas
      ref={page}
      {...reports}
      onGetData={onContent}
      onOK={onDrawing}
      onError={(error) => onError(error.message)}
      penColor={PEN.color}
      backgroundColor={PEN.background}
      dotSize={PEN.dot}
      minWidth={PEN.min}
      maxWidth={PEN.max}
      imageType="image/png"
      trimWhitespace
      androidLayerType="software"
      nestedScrollEnabled
      webStyle={PAGE_STYLE}
      // The pad tells in its own words how the canvas is doing.
      loadingOverlayProps={{ loadingOverlayStyle: { display: 'none' } }}
      webviewProps={{ injectedJavaScript: PAGE_SCRIPT, renderLoading: nothing, renderError: nothing }}
    />
  );
}
