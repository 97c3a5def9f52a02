/*
 * Takes a signature on a canvas element and reports it through callbacks. Pointer events add
 * points to the last stroke in a ref, and each point is drawn at once, without a render. The
 * strokes are the lasting record: a change of size draws them all again, and reading cuts the
 * picture to their bounds.
 */
import { type PointerEvent, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';

import { bounds, drawPoint, type Stroke, strokeWidth } from './strokes';
import { type LienzoFirmaProps, PEN } from './types';

/** Fits the surface to its size on the screen and draws the strokes on white. */
function paint(canvas: HTMLCanvasElement, strokes: Stroke[]) {
  const context = canvas.getContext('2d')!;
  const ratio = window.devicePixelRatio;
  // Setting the size empties the canvas and resets its scale, so the scaling below does not add up
  // over repaints. At a ratio of 2, a surface 300 wide gets 600 pixels while strokes keep their
  // coordinates.
  canvas.width = canvas.clientWidth * ratio;
  canvas.height = canvas.clientHeight * ratio;
  context.fillStyle = PEN.background;
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.scale(ratio, ratio);
  strokes.forEach((stroke) => stroke.forEach((_point, index) => drawPoint(context, stroke, index)));
}

function trimmed(canvas: HTMLCanvasElement, strokes: Stroke[]) {
  const ratio = window.devicePixelRatio;
  const { left, top, width, height } = bounds(strokes, canvas.clientWidth, canvas.clientHeight);
  const picture = document.createElement('canvas');
  picture.width = Math.ceil(width * ratio);
  picture.height = Math.ceil(height * ratio);
  // Bounds are in page units, the canvas in device pixels: with left at 20 and a ratio of 2, the
  // drawing moves 40 pixels to the left.
  picture.getContext('2d')!.drawImage(canvas, -left * ratio, -top * ratio);
  return picture.toDataURL('image/png');
}

/** A canvas of the page itself; it reports as the phone's does. */
export function BrowserLienzo({
  ref,
  onLoadEnd,
  onBegin,
  onEnd,
  onContent,
  onDrawing,
  onEmpty,
}: LienzoFirmaProps) {
  const surface = useRef<HTMLCanvasElement>(null);
  const strokes = useRef<Stroke[]>([]);
  const isDrawing = useRef(false);

  const loaded = useEffectEvent(onLoadEnd);
  useEffect(() => {
    const canvas = surface.current!;
    // The observer also reports once when it begins, which gives the first white surface.
    const observer = new ResizeObserver(() => paint(canvas, strokes.current));
    observer.observe(canvas);
    loaded();
    return () => observer.disconnect();
  }, []);

  useImperativeHandle(ref, () => ({
    read() {
      if (strokes.current.length === 0) onEmpty();
      else onDrawing(trimmed(surface.current!, strokes.current));
    },
    probe: onContent,
    clear() {
      strokes.current = [];
      paint(surface.current!, []);
    },
  }));

  function draw({ nativeEvent: { offsetX: x, offsetY: y, timeStamp: at } }: PointerEvent) {
    const stroke = strokes.current.at(-1)!;
    stroke.push({ x, y, at, width: strokeWidth(stroke.at(-1), { x, y, at }) });
    drawPoint(surface.current!.getContext('2d')!, stroke, stroke.length - 1);
  }

  function lift() {
    // A release can come without a press that began here; onEnd must not follow it.
    if (!isDrawing.current) return;
    isDrawing.current = false;
    onEnd();
  }

  return (
    <canvas
      ref={surface}
      aria-label="Recuadro de firma"
      role="img"
      style={{ width: '100%', height: '100%', touchAction: 'none', cursor: 'crosshair' }}
      onPointerDown={(event) => {
        // With the pointer captured, its moves and release still arrive here after it leaves the
        // canvas.
        event.currentTarget.setPointerCapture(event.pointerId);
        isDrawing.current = true;
        // Must come before draw, which adds its point to the last stroke.
        strokes.current.push([]);
        draw(event);
        onBegin();
      }}
      onPointerMove={(event) => isDrawing.current && draw(event)}
      onPointerUp={lift}
      onPointerCancel={lift}
    />
  );
}
