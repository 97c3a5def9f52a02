import { WEB_URL } from '@/shared/api/env';

const PDFJS_VERSION = '3.11.174';
const basePdfJs = `${WEB_URL}/vendor/pdfjs/${PDFJS_VERSION}`;

export const FONDO_VISOR = '#525659';

/**
 * A page that draws a PDF, given as base64, with the renderer of the web origin. It says "ok" once the first page is
 * drawn and "error" at any failure.
 *
 * `isEvalSupported` stays false: this version of the renderer can be made to run script that is hidden in a font.
 */
export const htmlPdfJs = (base64: string) => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=5">
<style>
  body { margin: 0; background: ${FONDO_VISOR} }
  canvas { display: block; width: 100%; margin-bottom: 8px; background: #fff }
</style>
<body>
<script id="pdf" type="text/plain">${base64}</script>
<script>
  function say(text) {
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  }
  function takeBytes() {
    const holder = document.getElementById('pdf');
    const text = atob(holder.textContent);
    holder.remove();
    const bytes = new Uint8Array(text.length);
    for (let i = 0; i < text.length; i++) bytes[i] = text.charCodeAt(i);
    return bytes;
  }
  async function draw() {
    pdfjsLib.GlobalWorkerOptions.workerSrc = '${basePdfJs}/pdf.worker.min.js';
    const pdf = await pdfjsLib.getDocument({ data: takeBytes(), isEvalSupported: false }).promise;
    const width = (document.body.clientWidth || 360) * (window.devicePixelRatio || 1);
    for (let number = 1; number <= pdf.numPages; number++) {
      const page = await pdf.getPage(number);
      const viewport = page.getViewport({ scale: width / page.getViewport({ scale: 1 }).width });
      const canvas = document.createElement('canvas');
      canvas.width = Math.floor(viewport.width);
      canvas.height = Math.floor(viewport.height);
      document.body.appendChild(canvas);
      await page.render({ canvasContext: canvas.getContext('2d'), viewport }).promise;
      if (number === 1) say('ok');
    }
  }
</script>
<script src="${basePdfJs}/pdf.min.js" onload="draw().catch(() => say('error'))" onerror="say('error')"></script>
`;
