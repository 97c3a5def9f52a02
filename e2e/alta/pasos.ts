/*
 * Steps the enrolment journeys share. They sign in and open the wizard, walk it to a licence
 * summary, and read back from the fake platform which faces of a document were posted. abrirAlta
 * prepares the session and the device before it opens the page, and the walk to the summary starts
 * from it.
 */
import type { Page } from '@playwright/test';

import { RETRATO } from '../../fake-api/areas/imagen';
import type { Platform } from '../../fake-api/platform';
import { boton } from '../support/locators';
import { type App, expect } from '../support/test';

export { boton, dialogo, pulsar, responder } from '../support/locators';

export async function abrirAlta(app: App, consulta = '', device = {}) {
  await app.prepare({ as: 'oficina@kovri.test', edition: 'tesk-app', device });
  await app.open(`/alta${consulta}`);
}

/** Takes Lucía, whom the platform knows, as far as the summary of a motorcycle licence. */
export async function luciaHastaResumen(app: App, page: Page) {
  // The number travels in the query, so the walk fills in no field: it gets from step to step by
  // clicks alone.
  await abrirAlta(app, '?q=12345678z');
  for (const name of [
    /Teclear los datos/,
    'Usar esta persona',
    /Matrícula de autoescuela/,
    'Faro Centro',
    /^A2/,
    'Continuar',
  ])
    await boton(page, name).click();
  await expect(page.getByText('289,05 €')).toBeVisible();
}

export const ADJUNTOS = '/mobile/identidad-adjuntos';
export const ESCANER = { 'document-scanner': { status: 'done', pages: [RETRATO, RETRATO] } };

/** The faces that were sent, as "number side kind". */
export const carasEnviadas = (platform: Platform) =>
  platform.sent('POST', ADJUNTOS).map(({ form }) =>
    form
      .slice(0, 3)
      .map(({ text }) => text)
      .join(' '),
  );
