/*
 * Journeys of an instructor through the list of students, one student's page, the class history
 * and the upload of scanned documents. The data of the fake platform are changed in place or
 * replaced by faults, and the page is then made to load again. Faults given without a number of
 * times last until heal() is called, which decides the order of several steps.
 */
import type { Page } from '@playwright/test';

import { agenda } from '../../fake-api/areas/agenda';
import { CLASES } from '../../fake-api/areas/agenda/demo';
import { INES } from '../../fake-api/areas/agenda/personas';
import { RETRATO } from '../../fake-api/areas/imagen';
import { abrirProfesor } from '../support/abrirProfesor';
import { boton } from '../support/locators';
import { expect, test } from '../support/test';

const ALUMNOS = '/mobile/profesor/alumnos';
const HISTORICO = '/mobile/profesor/alumno/:id/clases-historico';
const DOCUMENTOS = '/mobile/contactos/501/documentos';
const NEGADO = { status: 403, body: { error: 'prohibido' } };

/**
 * Dispatching the event skips Playwright's checks that the button is in view and uncovered, so the
 * refresh works wherever the page is scrolled.
 */
const actualizar = (page: Page) => boton(page, 'Actualizar').dispatchEvent('click');

test('a new assignment is announced until the tab is left', async ({ app, page, platform }) => {
  await abrirProfesor(app, '/alumnos');
  await expect(boton(page, /Lucía Marín Soto/)).toContainText('Habitual');
  // The exact match keeps the badge apart from the notice, whose text also contains the word.
  const nuevo = page.getByText('Nuevo', { exact: true });
  await expect(nuevo).toBeHidden();

  // The student is assigned after the first load. Only a difference between two loads can make her
  // new, so the list has to be shown before this line.
  platform.of(agenda).alumnos.find(({ personaId }) => personaId === 511)!.identidadId = 102;
  await actualizar(page);
  const aviso = page
    .getByRole('alert')
    .filter({ hasText: 'Tienes un alumno nuevo asignado: Sara Molina Pardo' });
  await expect(aviso).toBeVisible();

  const buscador = page.getByPlaceholder('Buscar alumno por nombre o teléfono');
  // The search has no accent and finds nobody among the current students. The same text then finds
  // Álvaro under those who passed, so it is kept across the tabs and ignores accents.
  await buscador.fill('alvaro');
  await expect(page.getByText('Ningún alumno coincide con “alvaro”')).toBeVisible();
  await boton(page, 'Aprobados (1)').click();
  await expect(page.getByLabel('Álvaro Núñez Sierra, Aprobado el 01/02')).toBeVisible();
  // Part of a telephone number, written with a space, must narrow the list to one student.
  await buscador.fill('611 90');
  await expect(boton(page, /prep\./)).toHaveCount(1);
  await expect(nuevo).toBeVisible();

  await boton(page, /Sara Molina Pardo/).click();
  await expect(page.getByText('7 clases', { exact: true })).toBeVisible();
  await boton(page, 'Volver').click();
  await expect(buscador).toBeVisible();
  // Opening a student and coming back counts as having seen the news: neither the notice nor the
  // badge may remain.
  await expect(aviso.or(nuevo)).toHaveCount(0);

  platform.fault({ path: ALUMNOS, answer: NEGADO });
  await actualizar(page);
  await expect(page.getByText('Error al cargar alumnos')).toBeVisible();
});

test('from a student to the history, from there to a class, and back from that of a colleague', async ({
  app,
  page,
  platform,
}) => {
  const suyas = platform.of(agenda).clases.filter(({ alumnoId }) => alumnoId === 503);
  // One finished class is handed to a colleague, so that the history holds a class that the
  // instructor cannot open. The signed one is spared because it is opened first.
  suyas.find(({ id, estado }) => id !== CLASES.firmada && estado === 'finalizada')!.identidadId = INES;
  await abrirProfesor(app, '/alumno/503');
  await expect(page.getByText('Profesor habitual · desde 22/8/2025')).toBeVisible();
  await expect(page.getByText('10/03/2026')).toBeVisible();
  await boton(page, 'Ver clases').click();
  await expect(page.getByText(/^\d+ clases · histórico completo$/)).toBeVisible();
  // The student's page and the full history share a single request.
  expect(platform.sent('GET', HISTORICO)).toHaveLength(1);
  await boton(page, /10 mar 2026 · 08:00–08:45.*Firmada/).click();
  await expect(page).toHaveURL(new RegExp(`/clase/${CLASES.firmada}\\?fecha=2026-03-10`));
  await page.goBack();
  await boton(page, /Inés Robles Luna/).click();
  // The colleague's class leads to a message instead of a blank page, and the way back must end in
  // the history it was opened from.
  await expect(page.getByText('Clase no encontrada o fuera del rango cargado')).toBeVisible();
  await boton(page, 'Volver').last().click();
  await expect(page).toHaveURL(/\/alumno\/503\/clases$/);
});

test('failed loads are said, and a student of whom little is known is still shown', async ({
  app,
  page,
  platform,
}) => {
  // The barest answer: no name, no telephone, no permit, and the student's id as text instead of a
  // number.
  const body = { alumnos: [{ asignacion_id: 1, alumno_persona_id: '501' }] };
  const historico = {
    ultima_clase: '2026-01-08',
    clases: [{ id: 4, fuente: 'antiguo', fecha: '2026-01-08' }],
  };
  platform.fault({ path: ALUMNOS, answer: NEGADO });
  await abrirProfesor(app, '/alumno/501');
  // The home below asks for the students when it comes: after the healing, that would take the button away.
  await expect(page.getByText('No se pudieron cargar tus alumnos.')).toBeAttached();
  await expect(page.getByText('No se pudo cargar el alumno')).toBeVisible();
  // Healing comes before the new faults because it lifts those in force. The two set next are
  // successful answers with sparse bodies.
  platform.heal();
  platform.fault({ path: ALUMNOS, answer: { status: 200, body } });
  platform.fault({ path: HISTORICO, answer: { status: 200, body: historico } });
  await boton(page, 'Reintentar').click();

  await expect(page.getByText('Sin nombre')).toBeVisible();
  // The months are counted from ultima_clase, 2026-01-08.
  await expect(page.getByText('Inactivo · sin clases desde hace 2 meses')).toBeVisible();
  await expect(
    page.getByText('Este alumno no tiene permiso ni curso al que anclar la ficha DGT.'),
  ).toBeVisible();
  // Without a telephone there is nobody to call, and without an enrolment there is nothing to
  // attach a scan to.
  await expect(boton(page, /^Llamar|Escanear documento/)).toHaveCount(0);
  await boton(page, 'Ver clases').click();
  await expect(page.getByText('1 clase · histórico completo')).toBeVisible();
  // The old class is listed and counted, but not as a button.
  await expect(boton(page, '8 ene 2026')).toHaveCount(0);
  await boton(page, 'Volver').click();
  await boton(page, 'WhatsApp con el alumno').click();
  await expect(page.getByText('Sin mensajes todavía')).toBeVisible();

  // An id that merely begins with digits must not be cut down to 501, which is a student of this
  // instructor.
  await app.open('/alumno/501abc');
  await expect(page.getByText('Alumno no encontrado en tus asignaciones')).toBeVisible();
});

test('scanned pages whose upload failed stay on offer, also past a cancelled scan', async ({
  app,
  page,
  platform,
}) => {
  // An init script runs before the page's own scripts, so the setting is there when the app first
  // reads it. It must be registered before the page opens.
  await page.addInitScript(() => localStorage.setItem('kovri-mobile/ficha-alumno-escaner', 'true'));
  await abrirProfesor(app, '/alumno/501', {
    'document-scanner': { status: 'done', pages: [RETRATO, RETRATO] },
  });
  platform.fault({ path: DOCUMENTOS, drop: 'request', times: 1 });
  await boton(page, 'Escanear documento').click();
  await expect(page.getByText('No hay conexión con la plataforma')).toBeVisible();

  // The cancelled scan yields no pages and must not throw away the two that are still waiting.
  await app.device('document-scanner', { status: 'cancelled' });
  await boton(page, 'Escanear documento').click();
  await boton(page, 'Reintentar subida (2 pág.)').click();
  const dialogo = page.getByRole('alertdialog', { name: 'Documento subido' });
  await expect(dialogo.getByText('"Certificado médico.pdf" (2 pág.)', { exact: true })).toBeVisible();
  await boton(page, 'Aceptar').click();
  await expect(boton(page, 'Reintentar subida')).toBeHidden();

  const enviados = platform.sent('POST', DOCUMENTOS);
  // The dropped request counts as sent too, so two means the failed upload and its retry, with
  // nothing sent for the cancelled scan.
  expect(enviados).toHaveLength(2);
  // The first page keeps the filename of the failed attempt, which shows that the retry sends the
  // same pages.
  expect(enviados[1]!.form.map(({ name, filename, text }) => [name, filename ?? text])).toEqual([
    ['pages', enviados[0]!.form[0]!.filename],
    ['pages', expect.stringMatching(/^scan_\d+_1\.jpg$/)],
    ['matricula_id', '5010'],
    ['por_persona', '1'],
  ]);
});
