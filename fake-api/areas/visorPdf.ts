import { readFileSync } from 'node:fs';

import type { Area } from '../area';
import { ok } from '../http';

/** The PDF renderer that the web origin serves to the document viewer. */
export const visorPdf = ((on) => {
  for (const name of ['pdf.min.js', 'pdf.worker.min.js'])
    on(
      'GET',
      `/vendor/pdfjs/3.11.174/${name}`,
      () =>
        ok(readFileSync(require.resolve(`pdfjs-dist/build/${name}`)), { 'content-type': 'text/javascript' }),
      { open: true },
    );
}) satisfies Area;
