/*
 * Draws a route as a PNG without an image library. mapaDe fills one buffer of palette indices in
 * layers, first the town, then the line, then the two end marks, and later layers overwrite
 * earlier ones; encuadrar fits the metres to the picture and png wraps the rows in chunks.
 */
import { crc32, deflateSync } from 'node:zlib';

const ANCHO = 720;
const ALTO = 450;
const MARGEN = 50;
const MANZANA = 58;

type Punto = [x: number, y: number];

/** Pixels hold the place of their colour here. */
const PALETA = Buffer.from('ece9e2' + 'ffffff' + 'cfe6c4' + '1e3a5f' + '16a34a' + 'dc2626', 'hex');
/**
 * Positions in PALETA, three bytes each, so both must keep the same order.
 */
const [CASAS, CALLE, PARQUE, RUTA, SALIDA, LLEGADA] = [0, 1, 2, 3, 4, 5];

function png(filas: Buffer) {
  const entero = (valor: number) => Buffer.from(valor.toString(16).padStart(8, '0'), 'hex');
  const trozo = (tipo: string, datos: Buffer) => {
    // The checksum covers type and data, while the length counts the data alone.
    const cuerpo = Buffer.concat([Buffer.from(tipo), datos]);
    return Buffer.concat([entero(datos.length), cuerpo, entero(crc32(cuerpo))]);
  };
  return Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    trozo('IHDR', Buffer.concat([entero(ANCHO), entero(ALTO), Buffer.from([8, 3, 0, 0, 0])])),
    trozo('PLTE', PALETA),
    trozo('IDAT', deflateSync(filas)),
    trozo('IEND', Buffer.alloc(0)),
  ]);
}

function encuadrar(metros: Punto[]): Punto[] {
  const eje = (i: 0 | 1) => {
    const valores = metros.map((punto) => punto[i]);
    const [min, max] = [Math.min(...valores), Math.max(...valores)];
    // At least 1, so a route with no extent on an axis doesn't divide by zero.
    return { centro: (min + max) / 2, largo: Math.max(1, max - min) };
  };
  const [x, y] = [eje(0), eje(1)];
  // One scale for both axes keeps the shape: 3100 m by 700 m gives min(620 / 3100, 350 / 700) =
  // 0.2 pixels per metre.
  const escala = Math.min((ANCHO - 2 * MARGEN) / x.largo, (ALTO - 2 * MARGEN) / y.largo);
  return metros.map(([e, n]) => [ANCHO / 2 + (e - x.centro) * escala, ALTO / 2 - (n - y.centro) * escala]);
}

/** A PNG of a route, given in metres to the east and north, over the streets of an invented town. */
export function mapaDe(metros: Punto[]) {
  // Each row begins with a byte that names its filter: none.
  const filas = Buffer.alloc((ANCHO + 1) * ALTO);
  // No bounds are checked here; the 50 pixel margin leaves room for the largest disc, of radius
  // 11.
  const pintar = (x: number, y: number, color: number) => void (filas[y * (ANCHO + 1) + 1 + x] = color);
  function disco([cx, cy]: Punto, radio: number, color: number) {
    for (let y = -radio; y <= radio; y++)
      for (let x = -radio; x <= radio; x++)
        if (Math.hypot(x, y) <= radio) pintar(Math.round(cx + x), Math.round(cy + y), color);
  }

  for (let y = 0; y < ALTO; y++)
    for (let x = 0; x < ANCHO; x++) {
      const verde = (Math.floor(x / MANZANA) * 5 + Math.floor(y / MANZANA) * 3) % 17 === 0;
      pintar(x, y, x % MANZANA < 7 || y % MANZANA < 7 ? CALLE : verde ? PARQUE : CASAS);
    }

  const puntos = encuadrar(metros);
  puntos.slice(1).forEach(([x, y], i) => {
    const [x0, y0] = puntos[i]!;
    // About one disc per pixel, so the line has no gaps; two equal points give one step rather
    // than a division by zero.
    const pasos = Math.max(1, Math.hypot(x - x0, y - y0));
    for (let n = 0; n <= pasos; n++)
      disco([x0 + ((x - x0) * n) / pasos, y0 + ((y - y0) * n) / pasos], 4, RUTA);
  });
  disco(puntos[0]!, 11, SALIDA);
  disco(puntos.at(-1)!, 11, LLEGADA);
  return png(filas);
}
