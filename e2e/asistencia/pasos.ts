import type { Page } from '@playwright/test';

import { CURSOS_HOY, SESIONES_HOY } from '../../fake-api/areas/asistencia/demo';
import { boton } from '../support/locators';
import { expect } from '../support/test';

export { boton } from '../support/locators';

export const ASISTENCIA = '/mobile/formacion/asistencia';
export const LISTA = `${ASISTENCIA}/:curso/sesion/:sesion`;
/** The roll call of the session that has just begun: nobody is marked yet. */
export const PASAR_LISTA = `/asistencia-sesion?cursoId=${CURSOS_HOY.cap}&sesionId=${SESIONES_HOY.enCurso}`;

/** Reads an alert and closes it. */
export async function aceptar(page: Page, titulo: string, texto: string, cerrar = 'Aceptar') {
  await expect(page.getByText(titulo, { exact: true })).toBeVisible();
  await expect(page.getByText(texto)).toBeVisible();
  await boton(page, cerrar).click();
  await expect(page.getByText(texto)).toBeHidden();
}
