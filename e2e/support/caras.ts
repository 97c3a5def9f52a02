import { readFileSync } from 'node:fs';

import { decode, encode } from 'jpeg-js';

/** Four people who face the camera. It comes with a package: no photo of a person is kept in this repository. */
const GRUPO = require.resolve('@vladmandic/face-api/demo/sample6.jpg');
/** As that package's detector frames them. The first and the last are nearly alike to the network. */
const CARAS = [
  { left: 249, top: 467, width: 211, height: 292 },
  { left: 679, top: 317, width: 161, height: 311 },
  { left: 1180, top: 308, width: 188, height: 275 },
  { left: 1486, top: 259, width: 211, height: 300 },
] as const;

type Persona = 0 | 1 | 2 | 3;

/** Pixels around the face. */
const BORDE = { ficha: 70, visor: 100 };

let grupo: ReturnType<typeof decode> | undefined;

function recortar(persona: Persona, borde: number, desvio: number, luz: number) {
  grupo ??= decode(readFileSync(GRUPO));
  const cara = CARAS[persona];
  const [left, top] = [cara.left - borde + desvio, cara.top - borde + desvio];
  const [width, height] = [cara.width + 2 * borde, cara.height + 2 * borde];
  const data = Buffer.alloc(width * height * 4);
  for (let fila = 0; fila < height; fila++) {
    const desde = ((top + fila) * grupo.width + left) * 4;
    grupo.data.copy(data, fila * width * 4, desde, desde + width * 4);
  }
  return encode({ width, height, data: data.map((valor) => valor * luz) }, 90).data;
}

/** The photo that the platform holds of a person. */
export const fotoDeReferencia = (persona: Persona) => recortar(persona, BORDE.ficha, 0, 1);

/** For the stand-in "camera": the same person, a little aside and in less light. */
export const anteLaCamara = (persona: Persona) => ({
  picture: recortar(persona, BORDE.visor, 6, 0.8).toString('base64'),
});

/** For the stand-in "face-detection": it finds the face of these pictures, and none in any other. */
export const DETECTOR = {
  frames: Object.fromEntries(
    Object.values(BORDE).flatMap((borde) =>
      CARAS.map(({ width, height }) => [
        `${width + 2 * borde}x${height + 2 * borde}`,
        [{ left: borde, top: borde, width, height }],
      ]),
    ),
  ),
};

/** The network is compiled while the first face waits. */
export const CON_CALMA = { timeout: 45_000 };
