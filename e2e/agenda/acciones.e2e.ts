import type { Page } from '@playwright/test';

import { agenda } from '../../fake-api/areas/agenda';
import { CLASES } from '../../fake-api/areas/agenda/demo';
import { nuevaClase } from '../../fake-api/areas/agenda/modelo';
import { CLASE, PROFESOR } from '../clase/panel';
import { expect, test } from '../support/test';
import { hojasDe } from './hojas';

// The whole day in sight.
test.use({ viewport: { width: 390, height: 1400 } });

test.beforeEach(async ({ app }) => {
  await app.prepare(PROFESOR);
  await app.open('/agenda');
});

for (const [telefono, resultado] of [
  [
    '655 201 947',
    'La clase ha sido cancelada y el alumno avisado por WhatsApp. Recordatorio de las 17:00 enviado.',
  ],
  [
    null,
    'Clase cancelada, pero el aviso WhatsApp falló: El alumno no tiene teléfono. No se envió el recordatorio de las 17:00 (El alumno no tiene teléfono).',
  ],
] as const)
  test(`a cancellation with its notice and the next class’s reminder, which ${telefono ? 'go out' : 'fail'}`, async ({
    page,
    platform,
  }) => {
    const { enHoja, fila, aviso, arrastrar } = hojasDe(page);
    platform.of(agenda).alumnos.find(({ personaId }) => personaId === 502)!.telefono = telefono;
    await arrastrar(fila('11:00'), -80, 0);
    await page.getByLabel('Motivo (opcional)').fill(' Lluvia ');
    await page.getByRole('checkbox', { name: 'Avisar al alumno por WhatsApp' }).click();
    await expect(page.getByRole('checkbox', { name: /su clase de las 17:00/ })).toBeChecked();
    // Neither a stray tap beside the sheet nor a failure costs what was typed.
    await page.mouse.click(200, 100);
    platform.fault({ path: `${CLASE}/cancelar`, times: 1, drop: 'request' });
    await enHoja('Confirmar cancelación').click();
    await aviso('No se pudo cancelar la clase');
    await enHoja('Confirmar cancelación').dblclick();
    await aviso(resultado);
    await expect(fila('11:00')).toContainText('Cancelada');
    const cuerpo = { motivo: 'Lluvia', avisar_whatsapp: true, recordatorioClaseId: CLASES.siguiente };
    expect(platform.sent('POST', `${CLASE}/cancelar`).map(({ body }) => body)).toEqual([cuerpo, cuerpo]);
  });

test('a class whose cancellation was made and its answer lost is shown as cancelled', async ({
  page,
  platform,
}) => {
  const { hoja, enHoja, fila, aviso, arrastrar } = hojasDe(page);
  await arrastrar(fila('11:00'), -80, 0);
  platform.fault({ path: `${CLASE}/cancelar`, drop: 'answer' });
  await enHoja('Confirmar cancelación').click();
  await aviso('La clase ha sido cancelada.');
  await expect(hoja).toBeHidden();
  await expect(fila('11:00')).toContainText('Cancelada');
});

test('the next class that was offered at an earlier opening is not reminded', async ({ page, platform }) => {
  const { hoja, enHoja, fila, aviso, arrastrar } = hojasDe(page);
  await arrastrar(fila('11:00'), -80, 0);
  await expect(page.getByRole('checkbox', { name: /su clase de las 17:00/ })).toBeChecked();
  await enHoja('Cerrar').click();
  await expect(hoja).toBeHidden();

  platform.hold('GET', `${CLASE}/siguiente-mismo-dia`);
  await arrastrar(fila('11:00'), -80, 0);
  await enHoja('Confirmar cancelación').click();
  await aviso('La clase ha sido cancelada.');
  expect(platform.sent('POST', `${CLASE}/cancelar`)[0]!.body).not.toHaveProperty('recordatorioClaseId');
});

test('cancelling the class under way, without a motive, stops recording its route', async ({
  page,
  platform,
}) => {
  const { boton, enHoja, fila, aviso, mantener } = hojasDe(page);
  const detener = boton('Detener grabación del recorrido');
  await fila('09:45').click();
  await boton('Empezar clase').click();
  await expect(page.getByText('Última lectura registrada')).toBeVisible();
  await enHoja('Empezar').click();
  await aviso('Grabando recorrido.');
  await expect(detener).toBeVisible();
  await page.goBack();

  await mantener(fila('09:45'));
  await enHoja(/^Anular la clase/).click();
  await enHoja('Confirmar cancelación').click();
  await aviso('La clase ha sido cancelada.');
  expect(platform.sent('POST', `${CLASE}/cancelar`)[0]!.body).toEqual({
    motivo: 'Sin motivo',
    avisar_whatsapp: false,
  });

  await expect(fila('09:45')).toContainText('Cancelada');
  await mantener(fila('09:45'));
  await expect(enHoja(/^Cambiar de alumno/)).toBeVisible();
  await expect(enHoja(/^(Duplicar|Enviar|Anular)/)).toHaveCount(0);
  await enHoja('Cancelar').click();
  await fila('09:45').click();
  await expect(boton('Copiar a otro día')).toBeVisible();
  await expect(detener).toBeHidden();
});

test('a class is reminded with a deadline, an exam without', async ({ page, platform }) => {
  const { hoja, boton, enHoja, fila, aviso, mantener, responder } = hojasDe(page);
  const enviados = boton('Recordatorio enviado, reenviar por WhatsApp');
  await expect(enviados).toHaveCount(1);
  // The rows show it without waiting for the agenda.
  platform.hold('GET', '/mobile/profesor/agenda');
  await boton('Enviar recordatorio por WhatsApp').first().click();
  await expect(hoja).toContainText('Hugo Prieto Lara · ¿plazo para confirmar?');
  await enHoja(/^2 horas/).click();
  await aviso('Recordatorio enviado con plazo.');
  await expect(enviados).toHaveCount(2);

  await mantener(fila('16:00'));
  await enHoja(/^Enviar WhatsApp/).click();
  await responder('Se enviará a Aitana Campos Vera el recordatorio de su examen por WhatsApp.', 'Enviar');
  await aviso('Recordatorio enviado por WhatsApp.');
  expect(platform.sent('POST', `${CLASE}/recordatorio-whatsapp`)).toMatchObject([
    { path: expect.stringContaining(`/${CLASES.confirmada}/`), body: { plazo: '2h' } },
    { path: expect.stringContaining(`/${CLASES.examen}/`), body: { plazo: 'sin' } },
  ]);

  platform.fault({
    path: `${CLASE}/recordatorio-whatsapp`,
    answer: { status: 403, body: { error: 'Sin permiso' } },
  });
  await enviados.last().click();
  await responder('Reenviar recordatorio', 'Reenviar');
  await aviso('Sin permiso');
});

test('a copy meets a conflict, keeps its choices and then succeeds', async ({ page, platform }) => {
  const { hoja, enHoja, opcion, texto, fila, aviso, mantener } = hojasDe(page);
  const ocupado = enHoja('Hueco ocupado — elige otra hora u otro día');
  const hora = page.getByLabel('Hora destino');
  await mantener(fila('11:00'));
  await enHoja(/^Duplicar la clase/).click();
  await expect(enHoja('Selecciona un día destino')).toBeDisabled();
  await enHoja('Hoy').click();
  await expect(texto('⚠ 11:00–11:45 pisa Hugo Prieto Lara')).toBeVisible();
  await expect(ocupado).toBeDisabled();
  await opcion('Elegir 15:00').click();
  await opcion('miércoles, 11 de marzo').click();
  await expect(hora).toHaveValue('11:00');
  await hora.fill('23');
  await expect(texto('Fuera de rango visible (6:00–22:00)')).toBeVisible();
  await hora.fill('14:20');

  const [inicio, fin] = [new Date('2026-03-11T14:00+01:00'), new Date('2026-03-11T14:30+01:00')];
  nuevaClase(platform.of(agenda), { identidadId: 102, alumnoId: 503, inicio, fin });
  await enHoja('Copiar a mié, 11 mar · 14:15').click();
  await aviso('Prueba otra hora u otro día.');
  await expect(opcion('14:15 ocupado: Carmen Ortega Díaz')).toBeDisabled();
  await expect(hora).toHaveValue('14:20');

  await opcion('14:30').click();
  await enHoja('Copiar a mié, 11 mar · 14:30').dblclick();
  await aviso('Clase copiada correctamente');
  await expect(hoja).toBeHidden();
  await expect(fila('14:30')).toContainText('Hugo Prieto Lara');
  expect(platform.sent('POST', `${CLASE}/copiar`).map(({ body }) => body)).toEqual(
    [15, 30].map((minuto_destino) => ({ fecha_destino: '2026-03-11', hora_destino: 14, minuto_destino })),
  );
});

async function elegirCopia(page: Page) {
  const { enHoja, opcion, fila, mantener } = hojasDe(page);
  await mantener(fila('11:00'));
  await enHoja(/^Duplicar la clase/).click();
  await opcion('miércoles, 11 de marzo').click();
  await opcion('Elegir 15:00').click();
}

test('a copy whose answer is lost is found in the agenda, and is no taken hour', async ({
  page,
  platform,
}) => {
  const { hoja, enHoja, texto, fila } = hojasDe(page);
  await elegirCopia(page);
  platform.fault({ method: 'POST', path: `${CLASE}/copiar`, drop: 'answer' });
  await enHoja('Copiar a mié, 11 mar · 15:00').click();
  await expect(texto('La copia ya está en tu agenda.')).toBeVisible();
  await enHoja('ACEPTAR').click();
  await expect(hoja).toBeHidden();
  await expect(fila('15:00')).toContainText('Hugo Prieto Lara');
});

test('a copy that is under way is not sent again from its sheet, which then finds it', async ({
  page,
  platform,
}) => {
  const { enHoja, texto } = hojasDe(page);
  const copiar = enHoja('Copiar a mié, 11 mar · 15:00');
  await elegirCopia(page);
  const linea = platform.hold('POST', `${CLASE}/copiar`);
  await copiar.click();
  await enHoja('Cerrar').click();
  await elegirCopia(page);
  await expect(copiar).toBeDisabled();
  linea.release();
  await expect(texto('La copia ya está en tu agenda.')).toBeVisible();
});

test('a freed slot is filled past a missing balance, but not without coverage', async ({
  app,
  page,
  platform,
}) => {
  const { hoja, enHoja, texto, fila, responder } = hojasDe(page);
  const ELEGIBLES = `${CLASE}/alumnos-elegibles`;
  const buscar = page.getByPlaceholder('Nombre o DNI');
  const ivan = enHoja(/^Iván Cortés Rey/);
  platform.fault({ path: ELEGIBLES, times: 1, answer: { status: 500 } });
  await fila('13:00').click();
  await expect(texto('No se pudieron buscar los alumnos')).toBeVisible();
  await enHoja('Reintentar').click();
  await expect(ivan).toContainText('0 clases');
  await buscar.fill('zz');
  await expect(texto('Ningún alumno de este centro con ese nombre o DNI.')).toBeVisible();
  await buscar.fill(' cortés ');
  await expect(ivan).toBeVisible();
  expect(platform.sent('GET', ELEGIBLES).map(({ query }) => query.q)).toEqual([
    undefined,
    undefined,
    'zz',
    'cortés',
  ]);

  await app.device('network', { connected: false, type: 'none' });
  await ivan.click();
  await responder('Esto necesita cobertura', 'Aceptar');

  // A phone that does not know yet is let try.
  await app.device('network', { connected: false, type: 'unknown' });
  const linea = platform.hold('POST', `${CLASE}/reasignar`);
  await ivan.dblclick();
  await expect(ivan).toBeDisabled();
  linea.release();
  await responder('No le quedan clases', 'Asignar igualmente');
  await expect(hoja).toBeHidden();
  await expect(fila('13:00')).toContainText('Iván Cortés Rey');
  expect(platform.sent('POST', `${CLASE}/reasignar`).map(({ body }) => body)).toEqual(
    [false, true].map((confirmarSinSaldo) => ({
      matriculaId: 5120,
      confirmarSinSaldo,
      esperabaLiberada: true,
    })),
  );
});
