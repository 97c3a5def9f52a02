import type { Locator } from '@playwright/test';

import { CLASES } from '../../fake-api/areas/agenda/demo';
import { mensajes } from '../../fake-api/areas/mensajes';
import { abrirProfesor } from '../support/abrirProfesor';
import { boton } from '../support/locators';
import { expect, NOW, test } from '../support/test';

const LISTA = '/mobile/profesor/mensajes';
const HILO = `${LISTA}/:id`;
const ARCHIVO = `${HILO}/archivo`;
const NEGADO = { status: 403, body: { error: 'prohibido' } };

async function deslizar(fila: Locator, dx: number) {
  await fila.hover();
  const { x, y, width, height } = (await fila.boundingBox())!;
  const { mouse } = fila.page();
  await mouse.down();
  await mouse.move(x + width / 2 + dx, y + height / 2, { steps: 7 });
  await mouse.up();
}

test('a reply whose answer is lost is held once, and the next is a new one', async ({
  app,
  page,
  platform,
}) => {
  await abrirProfesor(app, '/mensajes');
  await boton(page, /^Hugo Prieto, 2 sin leer/).click();
  await expect(page.getByText('Buenos días, Andrés.')).toBeVisible();
  await expect(page.getByText('Oficina', { exact: true })).toBeVisible();
  await expect(boton(page, 'Enviar')).toBeDisabled();

  const campo = page.getByPlaceholder('Responder a Hugo…');
  let perder = () => {};
  const until = new Promise<void>((resolve) => (perder = resolve));
  platform.fault({ method: 'POST', path: HILO, drop: 'answer', times: 1, until });
  await campo.fill(' Allí estaré. ');
  await boton(page, 'Enviar').dblclick();
  await expect(campo).not.toBeEditable();
  perder();
  await expect(page.getByText('No se pudo enviar. Inténtalo de nuevo.')).toBeVisible();
  await boton(page, 'Enviar').click();
  await expect(campo).toHaveValue('');
  await expect(page.getByText('Allí estaré.').last()).toBeInViewport();
  const [perdida, repetida, ...otras] = platform.sent('POST', HILO).map(({ body }) => body);
  expect(perdida).toEqual({
    texto: 'Allí estaré.',
    clase_id: CLASES.confirmada,
    client_msg_id: expect.stringMatching(/^m-\d+-\d+$/),
  });
  expect([repetida, otras]).toEqual([perdida, []]);
  expect(platform.of(mensajes).mensajes.filter(({ texto }) => texto === 'Allí estaré.')).toHaveLength(1);

  const answer = { status: 200, body: { mensaje: { entrega_estado: 'pendiente' } } };
  platform.fault({ method: 'POST', path: HILO, answer });
  await campo.fill('Allí estaré.');
  await boton(page, 'Enviar').click();
  await expect(page.getByText('Se enviará cuando el alumno reabra la conversación.')).toBeVisible();
  expect(platform.sent('POST', HILO)[2]!.body.client_msg_id).not.toBe(perdida.client_msg_id);
});

test('a thread without a class cannot be answered, and is fetched each time it opens', async ({
  app,
  page,
  platform,
}) => {
  await abrirProfesor(app, '/mensajes');
  await boton(page, /^Carmen Ortega/).click();
  await expect(page.getByText('Ya puedes recoger tu certificado')).toBeVisible();
  await page.getByPlaceholder('Responder a Carmen…').fill('De acuerdo');
  await boton(page, 'Enviar').click();
  await expect(page.getByText('No hay clase de contexto para responder.')).toBeVisible();
  await expect(page.getByPlaceholder('Responder a Carmen…')).toHaveValue('De acuerdo');
  expect(platform.sent('POST', HILO)).toEqual([]);

  await boton(page, 'Volver').click();
  const largo = Array.from({ length: 60 }, (_mensaje, id) => ({ id, texto: `Mensaje ${id}`, clase_id: 9 }));
  platform.fault({ path: HILO, answer: { status: 200, body: { mensajes: largo, clases: { 9: {} } } } });
  await boton(page, /^Carmen Ortega/).click();
  await expect(page.getByText('Mensaje 59')).toBeInViewport();
  await page.getByText('Ver clase').and(page.locator(':visible')).last().click();
  await expect(page).toHaveURL(/\/clase\/9$/);
});

test('a swipe archives, the thread restores, and a short swipe does nothing', async ({
  app,
  page,
  platform,
}) => {
  await abrirProfesor(app, '/mensajes');
  await deslizar(boton(page, /^Carmen Ortega/), -60);
  await deslizar(boton(page, /^Paula Navarro/), -70);
  await expect(boton(page, /^Paula Navarro/)).toBeHidden();
  await expect(page).toHaveURL(/\/mensajes$/);
  expect(platform.sent('POST', ARCHIVO).map(({ path }) => path)).toEqual([`${LISTA}/505/archivo`]);

  await boton(page, 'Ver conversaciones archivadas').click();
  await boton(page, /^Paula Navarro/).click();
  platform.fault({ path: ARCHIVO, answer: NEGADO, times: 1 });
  await boton(page, 'Restaurar conversación').click();
  await expect(page.getByText('No se pudo archivar. Inténtalo de nuevo.')).toBeVisible();
  await boton(page, 'Restaurar conversación').click();
  await expect(page.getByText('Conversación restaurada')).toBeVisible();
  await expect(page).toHaveURL(/\/archivados$/);
  await expect(boton(page, /^Paula Navarro/)).toBeHidden();
  expect(platform.sent('DELETE', ARCHIVO).at(-1)).toMatchObject({ body: {}, status: 200 });

  // Youssef's is a month old: the active list, which lies below, archives it again.
  await deslizar(boton(page, /^Youssef El/), -90);
  await expect.poll(() => platform.sent('POST', `${LISTA}/508/archivo`)).toHaveLength(1);
});

test('old conversations are hidden at once and archived once, also when that fails', async ({
  app,
  page,
  platform,
}) => {
  for (const uno of platform.of(mensajes).mensajes) uno.at = new Date(+NOW - 16 * 86_400_000);
  platform.fault({ path: `${LISTA}/503/archivo`, answer: { status: 500 } });
  await abrirProfesor(app, '/mensajes');
  await expect(boton(page, /sin leer/)).toHaveCount(2);
  await expect(boton(page, /^(Carmen|Paula)/)).toHaveCount(0);
  await expect.poll(() => platform.sent('GET', LISTA)).toHaveLength(2);

  platform.of(mensajes).mensajes.at(-1)!.texto = '¿Y una foto?';
  await expect(boton(page, 'Actualizar')).toBeEnabled();
  await page.clock.fastForward(30_000);
  await expect(page.getByText('¿Y una foto?')).toBeVisible();
  await expect(boton(page, /^Carmen/)).toBeHidden();
  const archivadas = platform.sent('POST', ARCHIVO).map(({ path }) => path);
  expect(archivadas.sort()).toEqual([`${LISTA}/503/archivo`, `${LISTA}/505/archivo`]);
});

test('a failed load is said, and so are notifications that are refused for good', async ({
  app,
  page,
  platform,
}) => {
  platform.fault({ path: LISTA, answer: NEGADO });
  await abrirProfesor(app, '/mensajes', { 'push-messages': { allowed: false, canAskAgain: false } });
  // The home below asks for the list when its button comes: after the healing, that would take "Reintentar" away.
  await expect(
    page.getByRole('button', { name: 'Mensajes', exact: true, includeHidden: true }),
  ).toBeAttached();
  await expect(page.getByText('No se pudieron cargar las conversaciones')).toBeVisible();
  platform.heal();
  platform.fault({ path: HILO, answer: NEGADO, times: 1 });
  await boton(page, 'Reintentar').click();

  const aviso = boton(page, /Las notificaciones están desactivadas/);
  await expect(aviso).toBeVisible();
  await app.device('push-messages', { allowed: true });
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(aviso).toBeHidden();

  await boton(page, /^Hugo Prieto/).click();
  await expect(page.getByText('No se pudo cargar la conversación')).toBeVisible();
  await boton(page, 'Reintentar').click();
  await expect(page.getByText('Buenos días, Andrés.')).toBeVisible();
});

test("the home's button follows what is unread, and stops counting at 99", async ({
  app,
  page,
  platform,
}) => {
  await abrirProfesor(app, '/resumen');
  await expect(boton(page, 'Mensajes, 3 sin leer')).toHaveText('3');
  for (const [total_no_leidos, label, texto] of [
    [100, 'Mensajes, 100 sin leer', '99+'],
    [null, /^Mensajes$/, ''],
  ] as const) {
    platform.heal();
    platform.fault({ path: LISTA, answer: { status: 200, body: { conversaciones: [], total_no_leidos } } });
    await page.clock.fastForward(30_000);
    await expect(boton(page, label)).toHaveText(texto);
  }
  await boton(page, /^Mensajes$/).click();
  await expect(page.getByText('Aún no tienes mensajes de alumnos')).toBeVisible();
});

test("a class's chip leads back to the tabs below, with the agenda on that day", async ({ app, page }) => {
  await abrirProfesor(app, '/alumnos');
  await boton(page, /Hugo Prieto Lara/).click();
  await boton(page, 'WhatsApp con el alumno').click();
  await page.getByText('Clase del 09/03 · 16:00').first().click();
  await expect(page).toHaveURL(/\/agenda\?dia=2026-03-09&t=\d+/);
  await expect(page.getByRole('heading', { name: 'Lun, 9 mar' })).toBeVisible();
  await expect(page.getByPlaceholder('Responder a Alumno…')).not.toBeAttached();
  await expect(page.getByRole('tablist', { includeHidden: true })).toHaveCount(1);
});
