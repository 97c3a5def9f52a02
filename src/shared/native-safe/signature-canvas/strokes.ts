import { PEN } from './types';

interface Point {
  x: number;
  y: number;
  /** In ms. */
  at: number;
}

export type Stroke = (Point & { width: number })[];

/** A fast pen draws a thin line; the width follows slowly, so that the line stays smooth. */
export function strokeWidth(last: Stroke[number] | undefined, next: Point): number {
  if (!last) return (PEN.min + PEN.max) / 2;
  const speed = Math.hypot(next.x - last.x, next.y - last.y) / Math.max(1, next.at - last.at);
  const wanted = Math.max(PEN.min, PEN.max / (speed + 1));
  return last.width * 0.7 + wanted * 0.3;
}

const middle = (a: Point, b: Point) => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 });

/** Draws what the point at `index` adds: a dot for the first, then a curve between the middles of the points. */
export function drawPoint(context: CanvasRenderingContext2D, stroke: Stroke, index: number) {
  const point = stroke[index]!;
  const last = stroke[index - 1];
  const before = stroke[index - 2];
  context.beginPath();
  if (!last) {
    context.fillStyle = PEN.color;
    context.arc(point.x, point.y, PEN.dot, 0, 2 * Math.PI);
    context.fill();
    return;
  }
  const from = before ? middle(before, last) : last;
  const to = middle(last, point);
  context.strokeStyle = PEN.color;
  context.lineCap = 'round';
  context.lineWidth = point.width;
  context.moveTo(from.x, from.y);
  context.quadraticCurveTo(last.x, last.y, to.x, to.y);
  context.stroke();
}

/** The smallest frame around all strokes, within the surface. */
export function bounds(strokes: Stroke[], surfaceWidth: number, surfaceHeight: number) {
  const points = strokes.flat();
  const xs = points.map(({ x }) => x);
  const ys = points.map(({ y }) => y);
  const left = Math.max(0, Math.min(...xs) - PEN.max);
  const top = Math.max(0, Math.min(...ys) - PEN.max);
  return {
    left,
    top,
    width: Math.min(surfaceWidth, Math.max(...xs) + PEN.max) - left,
    height: Math.min(surfaceHeight, Math.max(...ys) + PEN.max) - top,
  };
}
