/*
 * Builds the HTML page that shows one picture and reports back to the app through the web view's
 * message channel. Its script posts 'cargada' on a load, 'fallo' on an error, and a JSON text for
 * a swipe that the shared gesture rule accepts. On the first error it also swaps in the fallback
 * picture, so a 'fallo' can still be followed by a 'cargada'. The fallback's attribute is removed
 * before the swap, which keeps a second error from starting a loop.
 */
import { GESTO_ESCALA_MAX, JS_CLASIFICAR_GESTO } from './gesto';

const ZOOM_MAX = 6;

const REFERENCIAS: Record<string, string> = {
  '&': '&amp;',
  '"': '&quot;',
  "'": '&#39;',
  '<': '&lt;',
  '>': '&gt;',
};

/**
 * A single pass, so the ampersand in a fresh '&lt;' is not escaped again. The signs in the pattern
 * and the keys of the table must stay the same set: one without an entry would come out as
 * 'undefined'.
 */
const escaparAtributo = (texto: string) => texto.replace(/[&"'<>]/g, (signo) => REFERENCIAS[signo]!);

// It stands before the picture and listens on the document, so that it cannot miss one that loads at once.
const SCRIPT = `${JS_CLASIFICAR_GESTO}
function avisar(texto) {
  try { window.ReactNativeWebView.postMessage(texto); } catch (sinApp) {}
}
function escala() {
  if (window.visualViewport && window.visualViewport.scale) return window.visualViewport.scale;
  return (window.innerWidth && document.documentElement.clientWidth / window.innerWidth) || 1;
}
function al(suceso, hacer) {
  document.addEventListener(suceso, hacer, { capture: true, passive: true });
}

al('load', function () { avisar('cargada'); });
al('error', function (suceso) {
  var respaldo = suceso.target.getAttribute('data-respaldo');
  if (respaldo) {
    suceso.target.removeAttribute('data-respaldo');
    suceso.target.src = respaldo;
  }
  avisar('fallo');
});

var inicio = null;
al('touchstart', function (suceso) {
  var dedo = suceso.touches[0];
  var vale = suceso.touches.length === 1 && escala() <= ${GESTO_ESCALA_MAX};
  inicio = vale ? { x: dedo.clientX, y: dedo.clientY, instante: Date.now(), dedos: 1 } : null;
});
al('touchmove', function (suceso) {
  if (inicio && suceso.touches.length > 1) inicio.dedos = suceso.touches.length;
});
al('touchcancel', function () { inicio = null; });
al('touchend', function (suceso) {
  if (!inicio) return;
  if (suceso.touches.length > 0) { inicio.dedos = 2; return; }
  var dedo = suceso.changedTouches[0];
  var dy = dedo.clientY - inicio.y;
  var gesto = clasificarGesto(dedo.clientX - inicio.x, dy, Date.now() - inicio.instante, escala(), inicio.dedos);
  inicio = null;
  if (gesto) avisar(JSON.stringify({ tipo: 'gesto', gesto: gesto, arriba: dy < 0 }));
});`;

/** The page that shows one picture to be pinched, and falls back on `respaldo` when that one does not come. */
export function htmlVisor(fuente: string, respaldo?: string | null): string {
  // A fallback equal to the source is left out, since it would only ask for the same address
  // again.
  const otra = respaldo && respaldo !== fuente ? ` data-respaldo="${escaparAtributo(respaldo)}"` : '';
  return `<!doctype html>
<html lang="es">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=${ZOOM_MAX}, user-scalable=yes">
<style>
html, body { height: 100%; margin: 0; background: #000; overscroll-behavior: none; }
img { display: block; width: 100%; height: 100%; object-fit: contain; -webkit-touch-callout: none; }
</style>
<script>${SCRIPT}</script>
</head>
<body><img alt="" src="${escaparAtributo(fuente)}"${otra}></body>
</html>`;
}
