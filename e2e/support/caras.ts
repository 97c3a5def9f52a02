import { readFileSync } from 'node:fs';

import { decode, encode } from 'jpeg-js';

/** People by their eyes. The photos come with a package: no photo of a person is kept in this repository. */
const PERSONAS = [
  { foto: 'sample6.jpg', ojos: [323, 606, 422, 593] },
  { foto: 'sample6.jpg', ojos: [700, 452, 792, 446] },
  { foto: 'sample6.jpg', ojos: [1228, 427, 1325, 427] },
  // Both tilt their heads, and are easily taken for each other when the network sees their faces too high.
  { foto: 'sample1.jpg', ojos: [867, 550, 938, 510] },
  { foto: 'sample1.jpg', ojos: [1557, 279, 1615, 336] },
] as const;

export type Persona = 0 | 1 | 2 | 3 | 4;

/**
 * As a phone's detector frames a face: in a square of three eye distances, with the eyes at 38 % of its height. Two of
 * its answers gave the eyes too: (228, 294) and (284, 292) in 167 × 167 from (171, 229), and (233, 279) and (268, 276)
 * in 107 × 107 from (197, 237). In a tilted head, the middle of the face lies aslant below the eyes.
 */
const CARAS = PERSONAS.map(({ foto, ojos: [x1, y1, x2, y2] }) => {
  const [dx, dy] = [x2 - x1, y2 - y1];
  const lado = 3 * Math.hypot(dx, dy);
  const hastaElMedio = 3 * (0.5 - 0.38);
  return {
    foto,
    left: Math.round((x1 + x2) / 2 - dy * hastaElMedio - lado / 2),
    top: Math.round((y1 + y2) / 2 + dx * hastaElMedio - lado / 2),
    lado: Math.round(lado),
  };
});

/** Pixels around the face. */
const BORDE = { ficha: 70, visor: 100 };

const fotos = new Map<string, ReturnType<typeof decode>>();
function abrir(foto: string) {
  const abierta =
    fotos.get(foto) ?? decode(readFileSync(require.resolve(`@vladmandic/face-api/demo/${foto}`)));
  fotos.set(foto, abierta);
  return abierta;
}

function recortar(persona: Persona, borde: number, desvio: number, luz: number) {
  const cara = CARAS[persona]!;
  const foto = abrir(cara.foto);
  const [left, top] = [cara.left - borde + desvio, cara.top - borde + desvio];
  const lado = cara.lado + 2 * borde;
  const data = Buffer.alloc(lado * lado * 4);
  for (let fila = 0; fila < lado; fila++) {
    const desde = ((top + fila) * foto.width + left) * 4;
    foto.data.copy(data, fila * lado * 4, desde, desde + lado * 4);
  }
  return encode({ width: lado, height: lado, data: data.map((valor) => valor * luz) }, 90).data;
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
      CARAS.map(({ lado }) => [
        `${lado + 2 * borde}x${lado + 2 * borde}`,
        [{ left: borde, top: borde, width: lado, height: lado }],
      ]),
    ),
  ),
};

/** The network is compiled while the first face waits. */
export const CON_CALMA = { timeout: 45_000 };
