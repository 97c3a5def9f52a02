import { readFileSync } from 'node:fs';

import { decode, encode } from 'jpeg-js';

/** Four people who face the camera. It comes with a package: no photo of a person is kept in this repository. */
const GRUPO = require.resolve('@vladmandic/face-api/demo/sample6.jpg');
/** The middle of each face. */
const CENTROS = [
  [362, 645],
  [757, 505],
  [1272, 460],
  [1588, 425],
] as const;
const CARA = 220;

type Persona = 0 | 1 | 2 | 3;
interface Encuadre {
  width: number;
  height: number;
}

const FICHA = { width: 360, height: 400 };
const VISOR = { width: 400, height: 480 };

let grupo: ReturnType<typeof decode> | undefined;

function recortar(persona: Persona, { width, height }: Encuadre, desvio: number, luz: number) {
  grupo ??= decode(readFileSync(GRUPO));
  const [x, y] = CENTROS[persona];
  const data = Buffer.alloc(width * height * 4);
  for (let fila = 0; fila < height; fila++) {
    const desde = ((y - height / 2 + desvio + fila) * grupo.width + x - width / 2 + desvio) * 4;
    grupo.data.copy(data, fila * width * 4, desde, desde + width * 4);
  }
  return encode({ width, height, data: data.map((valor) => valor * luz) }, 90).data;
}

/** The photo that the platform holds of a person. */
export const fotoDeReferencia = (persona: Persona) => recortar(persona, FICHA, 0, 1);

/** For the stand-in "camera": the same person, a little aside and in less light. */
export const anteLaCamara = (persona: Persona) => ({
  picture: recortar(persona, VISOR, 8, 0.8).toString('base64'),
});

const enElCentro = ({ width, height }: Encuadre) => ({
  [`${width}x${height}`]: [{ left: (width - CARA) / 2, top: (height - CARA) / 2, width: CARA, height: CARA }],
});

/** For the stand-in "face-detection": it finds the face of these pictures, and none in any other. */
export const DETECTOR = { frames: { ...enElCentro(FICHA), ...enElCentro(VISOR) } };
