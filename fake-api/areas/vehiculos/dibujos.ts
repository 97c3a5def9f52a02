/*
 * Draws the sample photos as SVG text and returns them as bytes with their type, so no image files
 * are needed. The exported functions compose a car, a fuel ticket and an odometer from the same
 * small helpers for the frame, the lettering and the wheels.
 */
import type { DemoTicket } from './flota';
import type { Fichero } from './garaje';

/**
 * The drawing keeps its own units while the shown size is doubled: 800 by 220 is displayed at 1600
 * by 440.
 */
const svg = (ancho: number, alto: number, dibujo: string): Fichero => ({
  type: 'image/svg+xml',
  bytes: Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${ancho} ${alto}" width="${ancho * 2}" height="${alto * 2}">${dibujo}</svg>`,
  ),
});

const letras = (x: number, y: number, alto: number, color: string, texto: string) =>
  `<text x="${x}" y="${y}" text-anchor="middle" font-family="monospace" font-weight="700" font-size="${alto}" fill="${color}">${texto}</text>`;

/**
 * Coordinates are those of the car's scaled group: the wheel's bottom at 169 lands at 169 × 0.85 +
 * 24, about 168, on the road that starts at 150.
 */
const rueda = (x: number) =>
  `<circle cx="${x}" cy="146" r="23" fill="#1e293b"/><circle cx="${x}" cy="146" r="12" fill="#cbd5e1"/>`;

/** A school car from the side, with the "L" on its roof. */
export const fotoDeCoche = (color: string) =>
  svg(
    800,
    220,
    `<rect width="800" height="220" fill="#dbeafe"/><path d="M0 120Q150 70 330 112T800 96V160H0Z" fill="#bcd9b4"/><rect y="150" width="800" height="70" fill="#94a3b8"/>
    <g transform="translate(230 24) scale(.85)"><rect x="172" y="34" width="26" height="24" rx="3" fill="#004b93"/>${letras(185, 53, 20, '#fff', 'L')}
    <path d="M70 142V108Q74 88 100 66Q110 58 130 58H214Q232 58 246 70L276 96Q322 102 332 118V142Q332 148 324 148H76Q70 148 70 142Z" fill="${color}"/>
    <path d="M104 94L120 72Q124 68 132 68H172V94ZM180 68H212Q226 68 236 77L256 94H180Z" fill="#e0f2fe"/>
    <rect x="312" y="112" width="18" height="8" rx="4" fill="#fef9c3"/>${rueda(122)}${rueda(282)}</g>`,
  );

/**
 * Six lines stand 40 apart, from 50 to 250 in a height of 300. A missing station prints as an
 * empty line, so the others keep their places.
 */
export const fotoDeTicket = ({ gasolinera, fecha, hora, litros, importe }: DemoTicket) =>
  svg(
    220,
    300,
    `<rect width="220" height="300" fill="#fafaf5"/>${[
      gasolinera,
      `${fecha} ${hora}`,
      '- - - - - - - - - -',
      `GASOLINA 95  ${litros} L`,
      `TOTAL ${importe.toFixed(2)} EUR`,
      'Gracias por su visita',
    ]
      .map((linea, i) => letras(110, 50 + i * 40, 14, '#334155', linea ?? ''))
      .join('')}`,
  );

export const fotoDeOdometro = (km: number) =>
  svg(
    320,
    200,
    `<rect width="320" height="200" fill="#0f172a"/><rect x="50" y="70" width="220" height="60" rx="8" fill="#1e293b"/>${letras(160, 111, 32, '#fde68a', `${km} km`)}`,
  );
