/*
 * Checks a request to convert a picture and answers with the one portrait read at load time,
 * whatever the picture shows. If that file is missing, loading the module throws.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';

import { ok, refuse } from '../http';
import type { Area } from '../area';

/** The face on the demo cards. */
export const RETRATO = readFileSync(path.join(__dirname, '../files/retrato.jpg')).toString('base64');

const JPEG_2000 = '0000000c6a5020200d0a870a';

/** Pictures that a phone cannot draw, turned into JPEG. */
export const imagen = ((on) => {
  on('POST', '/mobile/image/convert', ({ body }) => {
    const { base64, fromFormat, ...more } = body ?? {};
    const picture = Buffer.from(String(base64), 'base64');
    // The declared format and the first twelve bytes must both agree.
    const readable = fromFormat === 'jp2' && picture.subarray(0, 12).toString('hex') === JPEG_2000;
    return readable && Object.keys(more).length === 0
      ? ok({ base64: RETRATO })
      : refuse(400, 'imagen_invalida');
  });
}) satisfies Area;
